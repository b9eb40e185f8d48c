import { noMotionQuery } from "./noMotionQuery";

/** How a page scrolls by itself: at once for a guest who wants no movement. */
export const smoothly = (): ScrollBehavior => (window.matchMedia?.(noMotionQuery).matches ? "auto" : "smooth");
