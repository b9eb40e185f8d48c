/** Smaller elements don't count as scroll containers. */
const MIN_SCROLL_CONTAINER_HEIGHT_PX = 200;

function isScrollContainer(element: Element) {
  const { overflowY, maxHeight, height } = getComputedStyle(element);
  const hasLimitedHeight = maxHeight !== "none" || (height !== "auto" && height !== "100%");
  const { top, bottom } = element.getBoundingClientRect();
  return (
    ["auto", "scroll", "hidden"].includes(overflowY) &&
    hasLimitedHeight &&
    bottom - top > MIN_SCROLL_CONTAINER_HEIGHT_PX
  );
}

/** Returns the top and bottom edges of the area where an element is visible: its scroll container, or the window. */
function getVisibleBounds(element: Element) {
  for (
    let ancestor = element.parentElement;
    ancestor && ancestor !== document.body;
    ancestor = ancestor.parentElement
  ) {
    if (isScrollContainer(ancestor)) return ancestor.getBoundingClientRect();
  }
  return { top: 0, bottom: window.innerHeight };
}

/** Whether a popup of this height, in pixels, fits above an element but not below it. */
export function hasRoomOnlyAbove(element: Element, popupHeight: number) {
  const { top, bottom } = element.getBoundingClientRect();
  const visibleBounds = getVisibleBounds(element);
  return visibleBounds.bottom - bottom < popupHeight && top - visibleBounds.top > popupHeight;
}
