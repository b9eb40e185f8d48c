import { deviceDetect } from "#core/deviceDetect";

const inset = (side: string) => `env(safe-area-inset-${side}, 0px)`;
// On Android the system's bars lie beside the web view, not over it.
const sideInset = (side: string) => (deviceDetect().isAndroid ? "0px" : inset(side));

/** What notch and rounded corners take from each edge of the screen. */
export const safeAreaInsets = {
  top: sideInset("top"),
  right: sideInset("right"),
  bottom: inset("bottom"),
  left: sideInset("left"),
};
