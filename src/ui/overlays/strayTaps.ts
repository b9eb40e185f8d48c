/** Two taps of one finger, one right after the other. */
const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_RADIUS_PX = 24;

/** A mouse counts its clicks; not every web view counts a finger's taps. */
const isTouchScreen = !!globalThis.matchMedia?.("(pointer: coarse)").matches;

const lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
let lastPressedButton: Element | null | undefined;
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

/** Whether the guest taps right after the last tap, in the same place. */
function isSecondTap({ detail, clientX, clientY, timeStamp }: MouseEvent) {
  const isQuick = detail > 1 || (isTouchScreen && timeStamp - lastTap.time < DOUBLE_TAP_MS);
  return isQuick && Math.hypot(clientX - lastTap.x, clientY - lastTap.y) < DOUBLE_TAP_RADIUS_PX;
}

/** Whether a key or a script caused the event: only a mouse or a finger counts its taps. */
const isFromKeyOrScript = ({ detail }: MouseEvent) => detail === 0;

function block(event: MouseEvent) {
  event.preventDefault();
  event.stopPropagation();
}

function handleMouseDown(event: MouseEvent) {
  if (isFromKeyOrScript(event)) return;
  const isOutsideLastButton = !!lastPressedButton && !lastPressedButton.contains(event.target as Element);
  isStrayTap = (isDoubleTapSuppressed || isOutsideLastButton) && isSecondTap(event);
  if (isStrayTap) block(event);
}

function handleClick(event: MouseEvent) {
  if (isFromKeyOrScript(event)) return;
  Object.assign(lastTap, { x: event.clientX, y: event.clientY, time: event.timeStamp });
  if (isStrayTap) {
    block(event);
    return;
  }
  isDoubleTapSuppressed = false;
  lastPressedButton = (event.target as Element).closest("button, a");
}

// `addEventListener` is missing when the build renders the first page.
globalThis.addEventListener?.("mousedown", handleMouseDown, true);
globalThis.addEventListener?.("click", handleClick, true);
