import { deviceDetect } from "#core/deviceDetect";

const { isAndroid } = deviceDetect();

/**
 * Returns the inset for one side of the screen. Before version 140, Android's web view reports wrong values for `env()`.
 * So on Android, use the properties that the phone's shell sets. Capacitor 8 sets them, because its web view extends
 * under the system bars. Without these properties, only the bottom has an inset, because Android's browsers show pages
 * under the navigation bar, but not under the status bar.
 */
function getInset(side: string) {
  const browserInset = `env(safe-area-inset-${side}, 0px)`;
  if (!isAndroid) return browserInset;
  return `var(--safe-area-inset-${side}, ${side === "bottom" ? browserInset : "0px"})`;
}

/** Space at each edge of the screen that the system bars, a notch or rounded corners may cover. */
export const safeAreaInsets = {
  top: getInset("top"),
  right: getInset("right"),
  bottom: getInset("bottom"),
  left: getInset("left"),
};

/**
 * Safe area at the bottom of a page. It is 0 if there is a footer, which contains the safe area itself. `AppLayout`
 * sets this property.
 */
export const pageInsetBottom = "var(--inset-bottom, 0px)";
