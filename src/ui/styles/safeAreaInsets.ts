import { deviceDetect } from "#core/deviceDetect";

const { isAndroid } = deviceDetect();

/**
 * Returns the inset for one side of the screen. In the Android app, the system bars cover a part of the web view.
 * There, Capacitor 8 sets the properties `--safe-area-inset-*`, because `env()` is wrong in web views before version
 * 140. Android's browsers don't have these properties. There, only the navigation bar covers a part of the page, so
 * only the bottom needs an inset.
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
