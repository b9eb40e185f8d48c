import { deviceDetect } from "#core/deviceDetect";
import { bridgeCore, isNativePlatform } from "#native/bridge";

/** Returns the device's model from the user agent, e.g. "Pixel 8" from "Mozilla/5.0 (Linux; Android 14; Pixel 8)". */
const getDeviceModel = (userAgent: string) =>
  /iPhone|iPad|iPod/.exec(userAgent)?.[0] ?? /Android [^;)]+; ([^;)]+?)(?: Build|[;)])/.exec(userAgent)?.[1];

function readDeviceInfo() {
  const { isIOS, isAndroid, osName, osVersion } = deviceDetect();
  const platform = (isNativePlatform() && bridgeCore.getPlatform()) || "web";
  const language = navigator.language || "en-US";
  return {
    deviceOS: osVersion ? `${osName} ${osVersion}` : "Unknown",
    language,
    country: language.split("-")[1] ?? "US",
    vendor: (isIOS && "Apple") || (isAndroid && "Google") || "Unknown",
    platform,
    deviceModel: getDeviceModel(navigator.userAgent) ?? (platform === "web" ? "Desktop" : "Mobile"),
  };
}

type AnalyticsDeviceInfo = ReturnType<typeof readDeviceInfo>;

let deviceInfo: AnalyticsDeviceInfo | undefined;

/** Returns data about the device. The result is cached, because it can't change while the page is open. */
export function getAnalyticsDeviceInfo() {
  deviceInfo ??= readDeviceInfo();
  return deviceInfo;
}
