import { askPlugin, getPlugin, tellPlugin } from "./bridge";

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

const tell = (call: (keyboard: KeyboardPlugin) => unknown) => tellPlugin("Keyboard", call);
const listen = (events: string[], listener: () => void) => {
  const keyboard = getPlugin<KeyboardPlugin>("Keyboard");
  for (const event of events) keyboard?.addListener(event, listener);
};

/** The phone's keyboard. What changes something answers whether it did. */
export const keyboardPlugin = {
  Style,
  Resize,
  isAvailable: () => !!getPlugin("Keyboard"),
  show: () => tell((keyboard) => keyboard.show()),
  hide: () => tell((keyboard) => keyboard.hide()),
  setAccessoryBarVisible: (isVisible: boolean) => tell((keyboard) => keyboard.setAccessoryBarVisible({ isVisible })),
  setScroll: (isDisabled: boolean) => tell((keyboard) => keyboard.setScroll({ isDisabled })),
  setStyle: (style: Style) => tell((keyboard) => keyboard.setStyle({ style })),
  setResizeMode: (mode: Resize) => tell((keyboard) => keyboard.setResizeMode({ mode })),
  removeAllListeners: () => tell((keyboard) => keyboard.removeAllListeners()),

  async getResizeMode() {
    const answer = await askPlugin("Keyboard", (keyboard: KeyboardPlugin) => keyboard.getResizeMode());
    return answer ? answer.mode : null;
  },

  /** The listener runs twice each time: before the keyboard moves and after. */
  addKeyboardShowListener: (listener: () => void) => listen(["keyboardWillShow", "keyboardDidShow"], listener),
  addKeyboardHideListener: (listener: () => void) => listen(["keyboardWillHide", "keyboardDidHide"], listener),
};
