import { callPlugin, getPlugin } from "./bridge";

interface AppLauncherPlugin {
  canOpenUrl(options: { url: string }): Promise<{ value: boolean }>;
  openUrl(options: { url: string }): Promise<{ completed: boolean }>;
}

/** Opens other apps on the phone. */
export const appLauncherPlugin = {
  isAvailable: () => !!getPlugin("AppLauncher"),

  canOpenUrl: async (options: { url: string }) =>
    (await callPlugin(
      "AppLauncher",
      (launcher: AppLauncherPlugin) => launcher.canOpenUrl(options),
      "Failed to check if URL can be opened:",
    )) || { value: false },

  async openUrl(options: { url: string }) {
    const launcher = getPlugin<AppLauncherPlugin>("AppLauncher");
    if (!launcher) throw new Error("AppLauncher plugin is not available");
    try {
      return await launcher.openUrl(options);
    } catch (error) {
      console.error("Failed to open URL:", error);
      throw error;
    }
  },
};
