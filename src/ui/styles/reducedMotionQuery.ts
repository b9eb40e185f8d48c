/** Media query that matches if the guest prefers reduced motion. */
export const reducedMotionQuery = "(prefers-reduced-motion: reduce)";
