/** Two taps of one finger, one right after the other. */
const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_RADIUS_PX = 24;

/** A mouse counts its clicks; not every web view counts a finger's taps. */
const isTouchScreen = !!globalThis.matchMedia?.("(pointer: coarse)").matches;

const lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
let pressed: Element | null | undefined;
let isDoubleTapSuppressed = false;
let isStrayTap = false;

/**
 * The second of two quick taps is meant for what the first one has pressed: not for what has come under the finger since,
 * as the page went on, jumped to an error or was covered. To be called where that can't be seen from the button: when it
 * becomes another one or was covered for a moment, or when what was pressed wasn't one.
 */
export const suppressDoubleTap = () => {
  isDoubleTapSuppressed = true;
};

function blockStrayTap(event: MouseEvent) {
  const { type, detail, clientX: x, clientY: y, timeStamp: time } = event;
  const target = event.target as Element;
  // Keys and scripts press without a count.
  if (detail === 0) return;
  if (type === "mousedown") {
    isStrayTap =
      (isDoubleTapSuppressed || pressed?.contains(target) === false) &&
      (detail > 1 || (isTouchScreen && time - lastTap.time < DOUBLE_TAP_MS)) &&
      Math.hypot(x - lastTap.x, y - lastTap.y) < DOUBLE_TAP_RADIUS_PX;
  } else {
    Object.assign(lastTap, { x, y, time });
    if (!isStrayTap) {
      isDoubleTapSuppressed = false;
      pressed = target.closest("button, a");
    }
  }
  if (!isStrayTap) return;
  event.preventDefault();
  event.stopPropagation();
}

// The build draws the first page where there is no window.
for (const type of ["mousedown", "click"] as const) globalThis.addEventListener?.(type, blockStrayTap, true);
