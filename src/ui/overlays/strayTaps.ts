/** Maximum time and distance between the two taps of a double tap. */
const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_RADIUS_PX = 24;

/**
 * Whether the device has a touch screen. There, double taps are detected by their timing, because some web views don't
 * count taps in `event.detail`.
 */
const isTouchScreen = !!globalThis.matchMedia?.("(pointer: coarse)").matches;

const lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
let lastPressedButton: Element | null | undefined;
let isDoubleTapSuppressed = false;
let isStrayTap = false;

/**
 * Ignores the second tap of the current double tap. This happens automatically if the page changes between the taps, so
 * that the second tap hits a different button. Call this function for cases that can't be detected: a button has a new
 * action or was briefly covered, or the first tap wasn't on a button.
 */
export const suppressDoubleTap = () => {
  isDoubleTapSuppressed = true;
};

/** Whether this is the second tap of a double tap: right after the last tap, and in the same spot. */
function isSecondTap({ detail, clientX, clientY, timeStamp }: MouseEvent) {
  const isQuick = detail > 1 || (isTouchScreen && timeStamp - lastTap.time < DOUBLE_TAP_MS);
  return isQuick && Math.hypot(clientX - lastTap.x, clientY - lastTap.y) < DOUBLE_TAP_RADIUS_PX;
}

/** Whether a key press or a script triggered the event. Only mouse clicks and taps have a count in `detail`. */
const isFromKeyOrScript = ({ detail }: MouseEvent) => detail === 0;

function blockEvent(event: MouseEvent) {
  event.preventDefault();
  event.stopPropagation();
}

function handleMouseDown(event: MouseEvent) {
  if (isFromKeyOrScript(event)) return;
  const isOutsideLastButton = !!lastPressedButton && !lastPressedButton.contains(event.target as Element);
  isStrayTap = (isDoubleTapSuppressed || isOutsideLastButton) && isSecondTap(event);
  if (isStrayTap) blockEvent(event);
}

function handleClick(event: MouseEvent) {
  if (isFromKeyOrScript(event)) return;
  Object.assign(lastTap, { x: event.clientX, y: event.clientY, time: event.timeStamp });
  if (isStrayTap) {
    blockEvent(event);
    return;
  }
  isDoubleTapSuppressed = false;
  lastPressedButton = (event.target as Element).closest("button, a");
}

// `addEventListener` doesn't exist while the build pre-renders the first page.
globalThis.addEventListener?.("mousedown", handleMouseDown, true);
globalThis.addEventListener?.("click", handleClick, true);
