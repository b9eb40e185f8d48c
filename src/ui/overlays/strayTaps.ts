/** Two taps of one finger, one right after the other. */
const DOUBLE_TAP_MS = 400;
const SAME_PLACE_PX = 24;

/** A mouse counts its clicks; not every web view counts a finger's taps. */
const isFinger = !!window.matchMedia?.("(pointer: coarse)").matches;

let lastTap: MouseEvent | undefined;
let pressed: Element | null | undefined;
let hasChanged = false;
let isStray = false;

/**
 * The second of two quick taps was meant for what stood there before: it must not press what has come under the finger.
 * That a pressed button has left the page is seen here. To be called when something else takes a button's place, as what
 * opens or closes over the page.
 */
export const coverChanged = () => {
  hasChanged = true;
};

function checkTap(event: MouseEvent) {
  // Keys and scripts press without a count.
  if (event.detail === 0) return;
  if (event.type === "mousedown") {
    isStray =
      (hasChanged || pressed?.isConnected === false) &&
      !!lastTap &&
      (event.detail > 1 || (isFinger && event.timeStamp - lastTap.timeStamp < DOUBLE_TAP_MS)) &&
      Math.hypot(event.clientX - lastTap.clientX, event.clientY - lastTap.clientY) < SAME_PLACE_PX;
  } else {
    lastTap = event;
    if (!isStray) {
      hasChanged = false;
      // A button may change its picture as it is pressed.
      pressed = (event.target as Element).closest("button, a");
    }
  }
  if (!isStray) return;
  event.preventDefault();
  event.stopPropagation();
}

for (const type of ["mousedown", "click"] as const) window.addEventListener(type, checkTap, true);
