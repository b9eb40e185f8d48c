import { callPlugin, getPlugin } from "./bridge";

/** Types of screen reader notifications and of changes to the phone's accessibility settings. */
const DiagnosticAccessibilityType = {
  SCREEN_READER_STATUS_CHANGED: "screenreaderstatuschanged",
  CLOSED_CAPTIONING_STATUS_CHANGED: "closedcaptioningstatuschanged",
  GUIDED_ACCESS_STATUS_CHANGED: "guidedaccessstatuschanged",
  INVERT_COLORS_STATUS_CHANGED: "invertcolorsstatuschanged",
  MONO_AUDIO_STATUS_CHANGED: "monoaudiostatuschanged",
  REDUCE_MOTION_STATUS_CHANGED: "reducemotionstatuschanged",
  TOUCH_EXPLORATION_STATUS_CHANGED: "touchexplorationstatechanged",
  BOLD_TEXT_STATUS_CHANGED: "boldtextstatuschanged",
  DARKER_SYSTEM_COLORS_STATUS_CHANGED: "darkersystemcolorsstatuschanged",
  GRAYSCALE_STATUS_CHANGED: "grayscalestatuschanged",
  REDUCE_TRANSPARENCY_STATUS_CHANGED: "reducetransparencystatuschanged",
  SPEAK_SCREEN_STATUS_CHANGED: "speakscreenstatuschanged",
  SPEAK_SELECTION_STATUS_CHANGED: "speakselectionstatuschanged",
  SWITCH_CONTROL_STATUS_CHANGED: "switchcontrolstatuschanged",
  SCREEN_CHANGED: 1000,
  LAYOUT_CHANGED: 1001,
  ANNOUNCEMENT: 1008,
  PAGE_SCROLLED: 1009,
  HIGH_CONTRAST_CHANGED: "highcontrastchanged",
} as const;
type AccessibilityNotificationType = (typeof DiagnosticAccessibilityType)[keyof typeof DiagnosticAccessibilityType];

interface DiagnosticPlugin {
  requestAuthorization(options: { feature: string }): Promise<unknown>;
  isFeatureAuthorized(options: { feature: string }): Promise<unknown>;
  isGpsLocationEnabled(): Promise<unknown>;
  getCurrentBatteryLevel(): Promise<unknown>;
  isRemoteNotificationsEnabled(): Promise<unknown>;
  /** Missing in older native shells. */
  isRegisteredForRemoteNotifications?(): Promise<{
    isRegisteredForRemoteNotifications?: boolean;
    authorizationStatus?: string;
  }>;
  getDeviceOSVersion(): Promise<unknown>;
  getBuildOSVersion(): Promise<unknown>;
  isMobileDataAuthorized(): Promise<unknown>;
  getSystemFontSize(): Promise<unknown>;
  isAccessibilityModeEnabled(): Promise<unknown>;
  postNotification(options: {
    notificationType: AccessibilityNotificationType;
    notificationString: string;
  }): Promise<unknown>;
}

export const getDiagnosticPlugin = () => getPlugin<DiagnosticPlugin>("Diagnostic") ?? null;

const callDiagnostics = (task: string, call: (plugin: DiagnosticPlugin) => Promise<unknown>) =>
  callPlugin("Diagnostic", call, `Failed to ${task}:`);

/** The phone's status and permissions. All calls return false if the plugin is missing or fails. */
export const diagnosticPlugin = {
  DiagnosticAccessibilityType,
  isAvailable: () => !!getDiagnosticPlugin(),
  requestAuthorization: (feature: string) =>
    callDiagnostics("request authorization", (plugin) => plugin.requestAuthorization({ feature })),
  isFeatureAuthorized: (feature: string) =>
    callDiagnostics("check feature authorization", (plugin) => plugin.isFeatureAuthorized({ feature })),
  isGpsLocationEnabled: () => callDiagnostics("check GPS location", (plugin) => plugin.isGpsLocationEnabled()),
  getCurrentBatteryLevel: () => callDiagnostics("get battery level", (plugin) => plugin.getCurrentBatteryLevel()),
  isRemoteNotificationsEnabled: () =>
    callDiagnostics("check remote notifications", (plugin) => plugin.isRemoteNotificationsEnabled()),
  getDeviceOSVersion: () => callDiagnostics("get device OS version", (plugin) => plugin.getDeviceOSVersion()),
  getBuildOSVersion: () => callDiagnostics("get build OS version", (plugin) => plugin.getBuildOSVersion()),
  isMobileDataAuthorized: () =>
    callDiagnostics("check mobile data authorization", (plugin) => plugin.isMobileDataAuthorized()),
  getSystemFontSize: () => callDiagnostics("get system font size", (plugin) => plugin.getSystemFontSize()),
  isAccessibilityModeEnabled: () =>
    callDiagnostics("check accessibility mode", (plugin) => plugin.isAccessibilityModeEnabled()),
  postNotification: (notificationType: AccessibilityNotificationType, notificationString = "") =>
    callDiagnostics("post accessibility notification", (plugin) =>
      plugin.postNotification({ notificationType, notificationString }),
    ),
};
