import { reducedMotionQuery } from "./reducedMotionQuery";

/** Returns how to scroll the page from code: without an animation if the guest prefers reduced motion. */
export const getScrollBehavior = (): ScrollBehavior =>
  window.matchMedia?.(reducedMotionQuery).matches ? "auto" : "smooth";
