import { deviceDetect } from "#core/deviceDetect";

const getInset = (side: string) => `env(safe-area-inset-${side}, 0px)`;
// On Android, the system bars don't overlap the web view.
const getInsetExceptOnAndroid = (side: string) => (deviceDetect().isAndroid ? "0px" : getInset(side));

/** Space at each edge of the screen that a notch or rounded corners may cover. */
export const safeAreaInsets = {
  top: getInsetExceptOnAndroid("top"),
  right: getInsetExceptOnAndroid("right"),
  bottom: getInset("bottom"),
  left: getInsetExceptOnAndroid("left"),
};

/**
 * Safe area at the bottom of a page. It is 0 if there is a footer, which contains the safe area itself. `AppLayout`
 * sets this property.
 */
export const pageInsetBottom = "var(--inset-bottom, 0px)";
