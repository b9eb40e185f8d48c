import { callPlugin, getPlugin, type ListenerHandle } from "./bridge";

interface AppPlugin {
  getLaunchUrl(): Promise<{ url: string } | undefined>;
  getInfo(): Promise<{ version: string; build: string }>;
  getState(): Promise<{ isActive: boolean }>;
  minimizeApp(): Promise<void>;
  addListener(
    event: "appUrlOpen",
    listener: (event: { url: string }) => void,
  ): Promise<ListenerHandle> | ListenerHandle;
}

/** The native app's launch URL, version and state. All calls return false if the plugin is missing or fails. */
export const appPlugin = {
  isAvailable: () => !!getPlugin("App"),

  /** Returns the link that started the app. */
  getLaunchUrl: () => callPlugin("App", (app: AppPlugin) => app.getLaunchUrl(), "Failed to get launch URL:"),

  /**
   * Calls `listener` when a link opens while the app is running. Resolves with a function that removes the listener.
   */
  addUrlOpenListener: (listener: (event: { url: string }) => void) =>
    callPlugin(
      "App",
      async (app: AppPlugin) => {
        const handle = await app.addListener("appUrlOpen", listener);
        return () => handle?.remove?.();
      },
      "Failed to add URL open listener:",
    ),

  getInfo: () => callPlugin("App", (app: AppPlugin) => app.getInfo(), "Failed to get app info:"),
  getState: () => callPlugin("App", (app: AppPlugin) => app.getState(), "Failed to get app state:"),
  minimizeApp: () => callPlugin("App", (app: AppPlugin) => app.minimizeApp(), "Failed to minimize app:"),
};
