import { deviceDetect } from "#core/deviceDetect";

const getInset = (side: string) => `env(safe-area-inset-${side}, 0px)`;
// On Android the system's bars lie beside the web view, not over it.
const getInsetExceptOnAndroid = (side: string) => (deviceDetect().isAndroid ? "0px" : getInset(side));

/** What notch and rounded corners take from each edge of the screen. */
export const safeAreaInsets = {
  top: getInsetExceptOnAndroid("top"),
  right: getInsetExceptOnAndroid("right"),
  bottom: getInset("bottom"),
  left: getInsetExceptOnAndroid("left"),
};

/** Safe area below a page. 0 above the footer, which has the safe area itself: `AppLayout` sets the property. */
export const pageInsetBottom = "var(--inset-bottom, 0px)";
