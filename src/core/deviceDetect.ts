/** Detects the type of device and its operating system from the browser's user agent. */
export function deviceDetect() {
  const { userAgent, maxTouchPoints } = navigator;
  // iPads identify as Macs, but have a touch screen.
  const isIOS = /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
  const isAndroid = /Android/.test(userAgent);
  const [, osName = "unknown"] = /(Windows|Mac OS|Linux)/.exec(userAgent) ?? [];
  const versionPattern = isIOS ? /(?:OS |Version\/)([\d._]+)/ : /(?:Android|Windows NT|Mac OS X) ([\d._]+)/;
  return {
    isMobile: isIOS || isAndroid || /Mobi/.test(userAgent),
    isIOS,
    isAndroid,
    osName: (isIOS && "iOS") || (isAndroid && "Android") || osName,
    osVersion: versionPattern.exec(userAgent)?.[1]?.replaceAll("_", ".") ?? "",
  };
}

/** Compares only the major and minor version: "15.4.1" counts as 15.4. */
export function isIosBelow({ version }: { version: number }) {
  const { isIOS, osVersion } = deviceDetect();
  return isIOS && Number.parseFloat(osVersion) < version;
}
