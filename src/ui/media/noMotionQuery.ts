/** The guest has asked for less movement. */
export const noMotionQuery = "(prefers-reduced-motion: reduce)";
