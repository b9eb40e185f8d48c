/** Two taps of one finger, one right after the other. */
const DOUBLE_TAP_MS = 400;
const SAME_PLACE_PX = 24;

/** A mouse counts its clicks; not every web view counts a finger's taps. */
const isFinger = !!window.matchMedia?.("(pointer: coarse)").matches;

let lastTap: MouseEvent | undefined;
/** What it has pressed. */
let pressed: Element | null = null;
let hasChanged = false;
let isStray = false;

/** To be called when something that lies over the page opens or closes. */
export const coverChanged = () => {
  hasChanged = true;
};

/**
 * The second of two quick taps was meant for what stood there before: it must not press what has come under the finger.
 */
function checkTap(event: MouseEvent) {
  // Keys and scripts press without a count.
  if (event.detail === 0) return;
  if (event.type === "mousedown") {
    isStray =
      !!lastTap &&
      (hasChanged || pressed?.isConnected === false) &&
      (event.detail > 1 || (isFinger && event.timeStamp - lastTap.timeStamp < DOUBLE_TAP_MS)) &&
      Math.hypot(event.clientX - lastTap.clientX, event.clientY - lastTap.clientY) < SAME_PLACE_PX;
  } else {
    lastTap = event;
    pressed = event.target instanceof Element ? event.target.closest("a, button, label") : null;
    if (!isStray) hasChanged = false;
  }
  if (!isStray) return;
  event.preventDefault();
  event.stopPropagation();
}

for (const type of ["mousedown", "click"] as const) window.addEventListener(type, checkTap, true);
