import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Shorter movements count as a tap. */
const MIN_SWIPE_PX = 30;
/** After this distance, a swipe up takes effect before the guest lifts their finger. */
const LONG_SWIPE_PX = 60;

const getClientY = (event: TouchEvent | MouseEvent) =>
  "changedTouches" in event ? (event.changedTouches[0]?.clientY ?? 0) : event.clientY;

interface SwipeOptions {
  onSwipeUp: () => void;
  onSwipeDown: () => void;
  /** Called when a touch begins. If it returns false, the touch isn't a swipe, e.g. because it scrolls the element. */
  canSwipe?: () => boolean;
}

/** Returns event handlers for an element that the guest can swipe or drag up and down. */
export function useVerticalSwipe({ onSwipeUp, onSwipeDown, canSwipe = () => true }: SwipeOptions) {
  /** Where the current swipe began, or null if there is none. */
  const startYRef = useRef<number>(null);
  const startSwipe = (event: TouchEvent | MouseEvent) => {
    startYRef.current = canSwipe() ? getClientY(event) : null;
  };
  /** Returns the distance from the start of the swipe. It is negative for a swipe up. */
  const getSwipeDistance = (event: TouchEvent | MouseEvent) =>
    startYRef.current === null ? 0 : getClientY(event) - startYRef.current;
  const continueSwipe = (event: TouchEvent | MouseEvent) => {
    // If no mouse button is pressed, it was released outside the element, so end the swipe.
    if ("buttons" in event && !event.buttons) startYRef.current = null;
    if (getSwipeDistance(event) < -LONG_SWIPE_PX) onSwipeUp();
  };
  const endSwipe = (event: TouchEvent | MouseEvent) => {
    if (getSwipeDistance(event) < -MIN_SWIPE_PX) onSwipeUp();
    if (getSwipeDistance(event) > MIN_SWIPE_PX) onSwipeDown();
    startYRef.current = null;
  };
  return {
    onTouchStart: startSwipe,
    onTouchMove: continueSwipe,
    onTouchEnd: endSwipe,
    onMouseDown: startSwipe,
    onMouseMove: continueSwipe,
    onMouseUp: endSwipe,
  };
}
