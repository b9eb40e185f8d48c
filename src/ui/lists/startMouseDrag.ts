import type { MouseEvent } from "react";

/** A mouse movement up to this distance counts as a click. */
const MIN_DRAG_DISTANCE_PX = 5;

/**
 * Lets the guest scroll a row by dragging it with the mouse. Call this function when the mouse button is pressed.
 * `moveSpeed` is the number of pixels that the row scrolls for each pixel of mouse movement.
 */
export function startMouseDrag({ currentTarget: row, clientX: startX }: MouseEvent<HTMLElement>, moveSpeed: number) {
  const startScrollLeft = row.scrollLeft;
  let hasMoved = false;
  const dragRow = (event: globalThis.MouseEvent) => {
    // After a click that opens a context menu, some browsers send no "mouseup" event.
    if (!event.buttons) return endDrag();
    event.preventDefault();
    const distance = event.clientX - startX;
    hasMoved ||= Math.abs(distance) > MIN_DRAG_DISTANCE_PX;
    row.scrollLeft = startScrollLeft - distance * moveSpeed;
  };
  const endDrag = () => {
    window.removeEventListener("mousemove", dragRow);
    window.removeEventListener("mouseup", endDrag);
    if (!hasMoved) return;
    // Most drags end with a click, which must not open the item under the pointer. Some drags end without a click, so
    // stop waiting for it after a tick.
    const cancelClick = (event: Event) => {
      event.stopPropagation();
      event.preventDefault();
    };
    window.addEventListener("click", cancelClick, { capture: true, once: true });
    setTimeout(() => window.removeEventListener("click", cancelClick, true));
  };
  window.addEventListener("mousemove", dragRow);
  window.addEventListener("mouseup", endDrag);
}
