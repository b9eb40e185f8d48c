import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";

/** They run in the page itself or read the phone's files. */
const BLOCKED_URL_SCHEMES = ["javascript:", "data:", "vbscript:", "file:", "about:"];

/** The scheme as the browser will read it: without the blanks and line breaks that may hide it. */
function parseUrlScheme(address: string) {
  try {
    return new URL(address).protocol;
  } catch {
    return undefined;
  }
}

/** Opens the news reader: in the browser, or by a link in its own scheme, which the phone follows. */
export function openNewsReader(address: string) {
  const scheme = parseUrlScheme(address);
  if (scheme === "http:" || scheme === "https:") openInAppBrowserUrl(address, "_blank");
  else if (scheme && !BLOCKED_URL_SCHEMES.includes(scheme)) {
    const link = document.createElement("a");
    link.href = address;
    document.body.append(link);
    link.click();
    link.remove();
  }
}
