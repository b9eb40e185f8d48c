import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { redactCredentials } from "#core/redactCredentials";
import { isNativePlatform } from "./bridge";
import { hideRootFromScreenReader } from "./hideRootFromScreenReader";

/**
 * Whether the URL is a web address with a host, or a path in the app. Other URLs could run a script or read the phone's
 * files.
 */
function isSafeUrl(url: string) {
  const address = url.trim();
  if (address.startsWith("/")) return true;
  try {
    return ABSOLUTE_URL_PATTERN.test(address) && !!new URL(address);
  } catch {
    return false;
  }
}

/**
 * Opens an external URL. On the phone, the URL opens in the app's built-in browser, so there may be no window to
 * return.
 */
export function openInAppBrowserUrl(
  url: string,
  target = "_system",
  features = "location=no,enableViewportScale=yes",
): Window | null {
  if (!isSafeUrl(url)) {
    console.error("Invalid or unsafe URL provided to openInAppBrowserUrl:", ...redactCredentials([url]));
    return null;
  }
  const opened = window.open(url, target, features);
  // Without this, the external page could replace the app with another page.
  if (opened) opened.opener = null;
  if (opened && ["_blank", "_self"].includes(target)) {
    opened.addEventListener("loadstop", () => hideRootFromScreenReader());
  } else {
    hideRootFromScreenReader();
  }
  return opened;
}

/**
 * Opens an external URL when a page appears, instead of directly when the guest taps something. Safari then blocks the
 * new window, and so do other browsers if the tap was too long ago. In this case, the URL replaces the app's page.
 * Returns whether the app stays open.
 */
export function openUrlOnArrival(url: string, target?: string) {
  const isBlocked = !openInAppBrowserUrl(url, target) && !isNativePlatform() && isSafeUrl(url);
  if (isBlocked) window.location.replace(url);
  return !isBlocked;
}
