/** The guest has asked for less movement. */
export const reducedMotionQuery = "(prefers-reduced-motion: reduce)";
