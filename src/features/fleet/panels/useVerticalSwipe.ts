import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Less is a tap that slipped. */
const MIN_SWIPE_DISTANCE = 30;
/** Doesn't wait for the finger to leave. */
const DRAG_DISTANCE = 60;

const getClientY = (event: TouchEvent | MouseEvent) =>
  "changedTouches" in event ? (event.changedTouches[0]?.clientY ?? 0) : event.clientY;

/** Handlers for what is swiped or dragged up and down. Where it begins decides whether it counts. */
export function useVerticalSwipe(onUp: () => void, onDown: () => void, isSwipe: () => boolean = () => true) {
  const start = useRef<number>(null);
  const begin = (event: TouchEvent | MouseEvent) => {
    start.current = isSwipe() ? getClientY(event) : null;
  };
  const getSwipeDistance = (event: TouchEvent | MouseEvent) =>
    start.current === null ? 0 : getClientY(event) - start.current;
  const move = (event: TouchEvent | MouseEvent) => {
    // The mouse was let go elsewhere.
    if ("buttons" in event && !event.buttons) start.current = null;
    if (getSwipeDistance(event) < -DRAG_DISTANCE) onUp();
  };
  const end = (event: TouchEvent | MouseEvent) => {
    if (getSwipeDistance(event) < -MIN_SWIPE_DISTANCE) onUp();
    if (getSwipeDistance(event) > MIN_SWIPE_DISTANCE) onDown();
    start.current = null;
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
