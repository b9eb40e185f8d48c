import { openUrlOnArrival } from "#native/openInAppBrowserUrl";

/** URLs with these schemes could run scripts in the app or read files on the phone. */
const BLOCKED_URL_SCHEMES = ["javascript:", "data:", "vbscript:", "file:", "about:"];

/**
 * Returns the scheme of a URL. `URL` removes spaces and line breaks that could hide a blocked scheme, as browsers do.
 */
function parseUrlScheme(address: string) {
  try {
    return new URL(address).protocol;
  } catch {
    return undefined;
  }
}

/** Opens the news reader in the browser, or in its own app if the URL has a custom scheme. */
export function openNewsReader(address: string) {
  const scheme = parseUrlScheme(address);
  if (scheme === "http:" || scheme === "https:") openUrlOnArrival(address, "_blank");
  else if (scheme && !BLOCKED_URL_SCHEMES.includes(scheme)) {
    const link = document.createElement("a");
    link.href = address;
    document.body.append(link);
    link.click();
    link.remove();
  }
}
