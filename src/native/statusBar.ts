import { callPlugin, getPlugin, runPluginAction } from "./bridge";

const Style = { Dark: "DARK", Light: "LIGHT", Default: "DEFAULT" } as const;
const Animation = { None: "NONE", Slide: "SLIDE", Fade: "FADE" } as const;
type Style = (typeof Style)[keyof typeof Style];
type Animation = (typeof Animation)[keyof typeof Animation];

interface StatusBarPlugin {
  setStyle(options: { style: Style }): Promise<void>;
  setBackgroundColor(options: { color: string }): Promise<void>;
  setOverlaysWebView(options: { overlay: boolean }): Promise<void>;
  show(options?: { animation: Animation }): Promise<void>;
  hide(options?: { animation: Animation }): Promise<void>;
  getInfo(): Promise<Record<string, unknown>>;
}

const runStatusBarAction = (call: (bar: StatusBarPlugin) => unknown) => runPluginAction("StatusBar", call);

/** The phone's status bar. Calls that change something return whether they succeeded. */
export const statusBar = {
  Style,
  Animation,
  isAvailable: () => !!getPlugin("StatusBar"),
  setStyle: (style: Style) => runStatusBarAction((bar) => bar.setStyle({ style })),
  setBackgroundColor: (color: string) => runStatusBarAction((bar) => bar.setBackgroundColor({ color })),
  setOverlaysWebView: (overlay: boolean) => runStatusBarAction((bar) => bar.setOverlaysWebView({ overlay })),
  show: (animation?: Animation) => runStatusBarAction((bar) => bar.show(animation && { animation })),
  hide: (animation?: Animation) => runStatusBarAction((bar) => bar.hide(animation && { animation })),
  getInfo: async () => (await callPlugin("StatusBar", (bar: StatusBarPlugin) => bar.getInfo())) || null,
};
