import { reducedMotionQuery } from "./reducedMotionQuery";

/** How a page scrolls by itself: at once for a guest who wants no movement. */
export const getScrollBehavior = (): ScrollBehavior =>
  window.matchMedia?.(reducedMotionQuery).matches ? "auto" : "smooth";
