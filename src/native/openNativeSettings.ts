import { logApp } from "#core/loggers";
import { getPlugin } from "./bridge";

/** Pages of the phone's settings, with their names on Android and iOS. */
const NATIVE_SETTINGS_OPTIONS = {
  AIRPLANE_MODE: { optionAndroid: "airplane_mode", optionIOS: "app" },
  NOTIFICATION_ID: { optionAndroid: "app_notification", optionIOS: "appNotification" },
  SETTINGS: { optionAndroid: "application_details", optionIOS: "app" },
  WIFI: { optionAndroid: "wifi", optionIOS: "wifi" },
} as const;
export type NativeSettingsOption = keyof typeof NATIVE_SETTINGS_OPTIONS;

export const NATIVE_SETTINGS_OPTION: { [Option in NativeSettingsOption]: Option } = {
  AIRPLANE_MODE: "AIRPLANE_MODE",
  NOTIFICATION_ID: "NOTIFICATION_ID",
  SETTINGS: "SETTINGS",
  WIFI: "WIFI",
};

interface NativeSettingsPlugin {
  open(options: { optionAndroid: string; optionIOS: string }): Promise<unknown>;
}

/** Opens a page of the phone's settings. Does nothing in a browser. */
export async function openNativeSettings(option?: NativeSettingsOption) {
  const plugin = getPlugin<NativeSettingsPlugin>("NativeSettings");
  const page = option && NATIVE_SETTINGS_OPTIONS[option];
  logApp("openNativeSettings", option, page);
  if (!page || !plugin) {
    logApp("openNativeSettings is not available!");
    return;
  }
  try {
    await plugin.open({ ...page });
    logApp("opened settings");
  } catch (error) {
    logApp("failed to open settings", error);
  }
}
