/** What a plugin gives for a listener, at once or later. */
export interface ListenerHandle {
  remove(): unknown;
}

/** The object that the phone's shell puts on the page. */
interface Bridge {
  Plugins?: Record<string, unknown>;
  getPlatform(): string;
  isNativePlatform?(): boolean;
  isPluginAvailable(name: string): boolean;
  registerPlugin(name: string, implementation?: object): unknown;
  convertFileSrc(path: string): string;
  addListener(event: string, listener: (payload: unknown) => void): unknown;
  removeAllListeners(): void;
}

declare global {
  interface Window {
    Capacitor?: Bridge;
  }
}

/**
 * The phone's plugin of this name, read afresh each time; nothing in a browser. One that the app hasn't used yet needs
 * a stand-in in `simulator/phone.js`.
 */
export function getPlugin<Plugin>(name: string): Plugin | undefined {
  try {
    return window.Capacitor?.Plugins?.[name] as Plugin | undefined;
  } catch {
    return undefined;
  }
}

/** What the plugin answers. False without the plugin and, behind a warning if one is given, when the call fails. */
export async function callPlugin<Plugin, Answer>(
  name: string,
  call: (plugin: Plugin) => Answer,
  warning?: string,
): Promise<Awaited<Answer> | false> {
  const plugin = getPlugin<Plugin>(name);
  if (!plugin) return false;
  try {
    return await call(plugin);
  } catch (error) {
    if (warning) console.warn(warning, error);
    return false;
  }
}

/** Whether the plugin did it. */
export const runPluginAction = <Plugin>(name: string, call: (plugin: Plugin) => unknown) =>
  callPlugin<Plugin, Promise<true>>(name, async (plugin) => {
    await call(plugin);
    return true;
  });

/** Whether the app runs in the phone's shell rather than in a browser. */
export function isNativePlatform(): boolean {
  const bridge = window.Capacitor;
  if (!bridge) return false;
  return bridge.isNativePlatform ? bridge.isNativePlatform() : !!bridge.Plugins;
}

/** What the bridge answers, false without one. */
const callBridge = <Answer>(call: (bridge: Bridge) => Answer) => (window.Capacitor ? call(window.Capacitor) : false);

export const bridgeCore = {
  isAvailable: () => !!window.Capacitor,
  getBridgeInstance: () => window.Capacitor ?? null,
  isNativePlatform,
  /** "ios", "android" or "web" */
  getPlatform: () => callBridge((bridge) => bridge.getPlatform()),
  /** The address under which the web view reads a file of the phone. */
  convertFileSrc: (path: string) => callBridge((bridge) => bridge.convertFileSrc(path)),
  addCoreListener: (event: string, listener: (payload: unknown) => void) =>
    callBridge((bridge) => bridge.addListener(event, listener)),
  removeAllCoreListeners: () => callBridge((bridge) => bridge.removeAllListeners()),
  registerPlugin: (name: string, implementation?: object) =>
    callBridge((bridge) => bridge.registerPlugin(name, implementation)),
  getPlugin: (name: string) => callBridge(() => getPlugin(name)),
  isPluginAvailable: (name: string) => callBridge((bridge) => bridge.isPluginAvailable(name)),
};
