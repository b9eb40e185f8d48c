/** Handle for removing a listener. Plugins return it directly or as a promise. */
export interface ListenerHandle {
  remove(): unknown;
}

/** Object that the phone's native shell adds to the page. */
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
 * Returns the native plugin with this name, or undefined in a browser. Plugins may be added later, so look it up each
 * time. If you use a new plugin, add a mock of it to `simulator/phone.js`.
 */
export function getPlugin<Plugin>(name: string): Plugin | undefined {
  try {
    return window.Capacitor?.Plugins?.[name] as Plugin | undefined;
  } catch {
    return undefined;
  }
}

/**
 * Calls a plugin and returns its response. Returns false if the plugin is missing or the call fails. A failure is
 * logged with `warning`, if given.
 */
export async function callPlugin<Plugin, Result>(
  name: string,
  call: (plugin: Plugin) => Result,
  warning?: string,
): Promise<Awaited<Result> | false> {
  const plugin = getPlugin<Plugin>(name);
  if (!plugin) return false;
  try {
    return await call(plugin);
  } catch (error) {
    if (warning) console.warn(warning, error);
    return false;
  }
}

/** Calls a plugin and returns whether the call succeeded. */
export const runPluginAction = <Plugin>(name: string, call: (plugin: Plugin) => unknown) =>
  callPlugin<Plugin, Promise<true>>(name, async (plugin) => {
    await call(plugin);
    return true;
  });

/** Whether the app runs on a phone, in the native shell, rather than in a browser. */
export function isNativePlatform(): boolean {
  const bridge = window.Capacitor;
  if (!bridge) return false;
  return bridge.isNativePlatform ? bridge.isNativePlatform() : !!bridge.Plugins;
}

/** Calls the native bridge and returns its response, or false in a browser. */
const callBridge = <Result>(call: (bridge: Bridge) => Result) => (window.Capacitor ? call(window.Capacitor) : false);

/**
 * Functions of the native bridge itself. The app doesn't use all of them. In a browser, `getBridgeInstance` returns
 * null, and the others return false. To use a plugin, call `getPlugin`, `callPlugin` or `runPluginAction` instead.
 */
export const bridgeCore = {
  isAvailable: () => !!window.Capacitor,
  getBridgeInstance: () => window.Capacitor ?? null,
  isNativePlatform,
  /** Returns "ios", "android" or "web". */
  getPlatform: () => callBridge((bridge) => bridge.getPlatform()),
  /** Returns the URL that the web view can use to load a file from the phone. */
  convertFileSrc: (path: string) => callBridge((bridge) => bridge.convertFileSrc(path)),
  addCoreListener: (event: string, listener: (payload: unknown) => void) =>
    callBridge((bridge) => bridge.addListener(event, listener)),
  removeAllCoreListeners: () => callBridge((bridge) => bridge.removeAllListeners()),
  registerPlugin: (name: string, implementation?: object) =>
    callBridge((bridge) => bridge.registerPlugin(name, implementation)),
  getPlugin: (name: string) => callBridge(() => getPlugin(name)),
  isPluginAvailable: (name: string) => callBridge((bridge) => bridge.isPluginAvailable(name)),
};
