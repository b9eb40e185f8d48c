/** The properties of `navigator` that identify a browser. */
interface BrowserTraits {
  userAgent: string;
  maxTouchPoints: number;
}

/**
 * Patterns that find the browser's version, in order of priority. Most user agents also contain "Chrome" or "Safari",
 * so these come last.
 */
const BROWSER_PATTERNS: readonly [name: string, version: RegExp][] = [
  ["Edge", /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ["Opera", /OPR\/([\d.]+)/],
  ["Samsung Browser", /SamsungBrowser\/([\d.]+)/],
  ["Firefox", /(?:Firefox|FxiOS)\/([\d.]+)/],
  ["Chrome WebView", /; wv\).*Chrome\/([\d.]+)/],
  ["Chrome", /(?:Chrome|CriOS|HeadlessChrome)\/([\d.]+)/],
  ["Safari", /Version\/([\d.]+).*Safari/],
  ["WebKit", /AppleWebKit\/([\d.]+)/],
];

export function describeBrowser({ userAgent, maxTouchPoints }: BrowserTraits) {
  // iPads may also identify themselves as "Macintosh", but unlike Macs, they have a touch screen.
  const isIPad = /iPad/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
  const isIPhone = /iPhone|iPod/.test(userAgent);
  const isMacOs = /Macintosh/.test(userAgent) && !isIPad;
  const isTablet = isIPad || (/Android/.test(userAgent) && !/Mobile/.test(userAgent));
  const isPhone = isIPhone || /Mobi/.test(userAgent);
  const isVersion13OrLater = Number(/(?:OS |Version\/)(\d+)/.exec(userAgent)?.[1]) >= 13;
  const [browserName = "", pattern] = BROWSER_PATTERNS.find(([, version]) => version.test(userAgent)) ?? [];
  return {
    browserName,
    browserVersion: pattern?.exec(userAgent)?.[1] ?? "",
    deviceType: (isTablet && "tablet") || (isPhone && "mobile") || "browser",
    isIOS13: (isIPad || isIPhone) && isVersion13OrLater,
    isIPad13: isIPad && isVersion13OrLater,
    isIPhone13: isIPhone && isVersion13OrLater,
    isMacOs,
    isTablet,
  };
}
