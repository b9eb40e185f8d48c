import { getPlugin, type ListenerHandle } from "./bridge";

interface BrowserPlugin {
  open(options: { url: string; presentationStyle?: "fullscreen" | "popover" }): Promise<void>;
  close(): Promise<void>;
  addListener(
    event: "browserFinished" | "browserPageLoaded",
    listener: () => void,
  ): Promise<ListenerHandle> | ListenerHandle;
  removeAllListeners(): Promise<void>;
}

function requireBrowserPlugin(): BrowserPlugin {
  const plugin = getPlugin<BrowserPlugin>("Browser");
  if (!plugin) throw new Error("Browser plugin is not available");
  return plugin;
}

/** In-app browser. Without the plugin, all calls throw, and the caller opens a normal browser window instead. */
export const browserPlugin = {
  isAvailable: () => !!getPlugin("Browser"),
  open: (...options: Parameters<BrowserPlugin["open"]>) => requireBrowserPlugin().open(...options),
  close: () => requireBrowserPlugin().close(),
  addListener: (...listener: Parameters<BrowserPlugin["addListener"]>) =>
    requireBrowserPlugin().addListener(...listener),
  removeAllListeners: () => getPlugin<BrowserPlugin>("Browser")?.removeAllListeners(),
};
