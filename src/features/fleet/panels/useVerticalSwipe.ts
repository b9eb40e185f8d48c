import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Minimum length of a swipe, in pixels. Shorter movements count as a tap. */
const MIN_SWIPE_DISTANCE = 30;
/** After this distance, in pixels, a swipe up takes effect before the guest lifts the finger. */
const DRAG_DISTANCE = 60;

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
  const startRef = useRef<number>(null);
  const begin = (event: TouchEvent | MouseEvent) => {
    startRef.current = canSwipe() ? getClientY(event) : null;
  };
  const getSwipeDistance = (event: TouchEvent | MouseEvent) =>
    startRef.current === null ? 0 : getClientY(event) - startRef.current;
  const move = (event: TouchEvent | MouseEvent) => {
    // The mouse button was released outside the element.
    if ("buttons" in event && !event.buttons) startRef.current = null;
    if (getSwipeDistance(event) < -DRAG_DISTANCE) onSwipeUp();
  };
  const end = (event: TouchEvent | MouseEvent) => {
    if (getSwipeDistance(event) < -MIN_SWIPE_DISTANCE) onSwipeUp();
    if (getSwipeDistance(event) > MIN_SWIPE_DISTANCE) onSwipeDown();
    startRef.current = null;
  };
  return {
    onTouchStart: begin,
    onTouchMove: move,
    onTouchEnd: end,
    onMouseDown: begin,
    onMouseMove: move,
    onMouseUp: end,
  };
}
