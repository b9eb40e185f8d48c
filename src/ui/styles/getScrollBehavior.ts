import { reducedMotionQuery } from "./reducedMotionQuery";

/** Returns the `behavior` option for programmatic scrolling: no animation if the guest prefers reduced motion. */
export const getScrollBehavior = (): ScrollBehavior =>
  window.matchMedia?.(reducedMotionQuery).matches ? "auto" : "smooth";
