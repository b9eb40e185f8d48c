import { reducedMotionQuery } from "./reducedMotionQuery";

/** Returns the `behavior` option for scrolling from code: no animation if the guest prefers reduced motion. */
export const getScrollBehavior = (): ScrollBehavior =>
  window.matchMedia?.(reducedMotionQuery).matches ? "auto" : "smooth";
