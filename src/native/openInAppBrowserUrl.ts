import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { redactCredentials } from "#core/redactCredentials";
import { hideRootFromScreenReader } from "./hideRootFromScreenReader";

/**
 * Whether the URL is a web address with a host, or a path of the app. Others could run a script or read the phone's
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

/** Opens an external URL. On the phone, it opens in the browser inside the app, and there is no window to return. */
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
  // Otherwise, the external page could load another page in place of the app.
  if (opened) opened.opener = null;
  if (opened && ["_blank", "_self"].includes(target)) {
    opened.addEventListener("loadstop", () => hideRootFromScreenReader());
  } else {
    hideRootFromScreenReader();
  }
  return opened;
}
