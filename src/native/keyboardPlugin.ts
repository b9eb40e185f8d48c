import { callPlugin, getPlugin, runPluginAction } from "./bridge";

const Style = { Dark: "DARK", Light: "LIGHT", Default: "DEFAULT" } as const;
const Resize = { Body: "body", Ionic: "ionic", Native: "native", None: "none" } as const;
type Style = (typeof Style)[keyof typeof Style];
type Resize = (typeof Resize)[keyof typeof Resize];

interface KeyboardPlugin {
  show(): Promise<void>;
  hide(): Promise<void>;
  setAccessoryBarVisible(options: { isVisible: boolean }): Promise<void>;
  setScroll(options: { isDisabled: boolean }): Promise<void>;
  setStyle(options: { style: Style }): Promise<void>;
  setResizeMode(options: { mode: Resize }): Promise<void>;
  getResizeMode(): Promise<{ mode: Resize }>;
  addListener(event: string, listener: () => void): unknown;
  removeAllListeners(): Promise<void>;
}

const runKeyboardAction = (call: (keyboard: KeyboardPlugin) => unknown) => runPluginAction("Keyboard", call);
const addKeyboardListeners = (events: string[], listener: () => void) => {
  const keyboard = getPlugin<KeyboardPlugin>("Keyboard");
  for (const event of events) keyboard?.addListener(event, listener);
};

/** The phone's keyboard. Calls that change something return whether they succeeded. */
export const keyboardPlugin = {
  Style,
  Resize,
  isAvailable: () => !!getPlugin("Keyboard"),
  show: () => runKeyboardAction((keyboard) => keyboard.show()),
  hide: () => runKeyboardAction((keyboard) => keyboard.hide()),
  setAccessoryBarVisible: (isVisible: boolean) =>
    runKeyboardAction((keyboard) => keyboard.setAccessoryBarVisible({ isVisible })),
  setScroll: (isDisabled: boolean) => runKeyboardAction((keyboard) => keyboard.setScroll({ isDisabled })),
  setStyle: (style: Style) => runKeyboardAction((keyboard) => keyboard.setStyle({ style })),
  setResizeMode: (mode: Resize) => runKeyboardAction((keyboard) => keyboard.setResizeMode({ mode })),
  removeAllListeners: () => runKeyboardAction((keyboard) => keyboard.removeAllListeners()),

  async getResizeMode() {
    const response = await callPlugin("Keyboard", (keyboard: KeyboardPlugin) => keyboard.getResizeMode());
    return response ? response.mode : null;
  },

  /** Calls `listener` twice: before and after the keyboard opens. */
  addKeyboardShowListener: (listener: () => void) =>
    addKeyboardListeners(["keyboardWillShow", "keyboardDidShow"], listener),
  addKeyboardHideListener: (listener: () => void) =>
    addKeyboardListeners(["keyboardWillHide", "keyboardDidHide"], listener),
};
