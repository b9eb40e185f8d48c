interface OperatingSystem {
  name: string;
  pattern: RegExp;
}

/** The first that fits counts: a phone's browser also names the systems that its own came from. */
const operatingSystems: OperatingSystem[] = [
  { name: "Android", pattern: /Android ?([\d.]*)/ },
  { name: "iOS", pattern: /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/ },
  { name: "Windows", pattern: /Windows NT ([\d.]+)/ },
  { name: "macOS", pattern: /Mac OS X ([\d_.]+)/ },
  { name: "Linux", pattern: /Linux/ },
];

const system = () => {
  const { userAgent, maxTouchPoints } = navigator;
  for (const { name, pattern } of operatingSystems) {
    const found = pattern.exec(userAgent);
    // A tablet of the phone family calls itself a computer, but no such computer has a touch screen.
    if (found && name === "macOS" && maxTouchPoints > 1) {
      return { name: "iOS", version: /Version\/([\d.]+)/.exec(userAgent)?.[1] ?? "" };
    }
    if (found) return { name, version: (found[1] ?? "").replaceAll("_", ".") };
  }
  return { name: "", version: "" };
};

/** The device the page runs on, read anew each time. */
export const deviceDetect = {
  get osName() {
    return system().name;
  },
  /** Numbers separated by dots, such as "15.4.1". */
  get osVersion() {
    return system().version;
  },
  get isIos() {
    return system().name === "iOS";
  },
  get isAndroid() {
    return system().name === "Android";
  },
  get isMobile() {
    return this.isIos || this.isAndroid;
  },
};
