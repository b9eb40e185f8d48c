import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Less is a tap that slipped. */
const SHORTEST = 30;
/** Doesn't wait for the finger to leave. */
const DRAG = 60;

const heightOf = (event: TouchEvent | MouseEvent) =>
  "changedTouches" in event ? (event.changedTouches[0]?.clientY ?? 0) : event.clientY;

/** Handlers for what is swiped or dragged up and down. Where it begins decides whether it counts. */
export function useVerticalSwipe(onUp: () => void, onDown: () => void, isSwipe: () => boolean = () => true) {
  const start = useRef<number>(null);
  const begin = (event: TouchEvent | MouseEvent) => {
    start.current = isSwipe() ? heightOf(event) : null;
  };
  const distance = (event: TouchEvent | MouseEvent) => (start.current === null ? 0 : heightOf(event) - start.current);
  const move = (event: TouchEvent | MouseEvent) => {
    // The mouse was let go elsewhere.
    if ("buttons" in event && !event.buttons) start.current = null;
    if (distance(event) < -DRAG) onUp();
  };
  const end = (event: TouchEvent | MouseEvent) => {
    if (distance(event) < -SHORTEST) onUp();
    if (distance(event) > SHORTEST) onDown();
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
