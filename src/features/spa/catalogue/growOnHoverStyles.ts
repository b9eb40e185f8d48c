import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";

/** Enlarges a card while the pointer is over it or the keyboard focus is in it. */
export const growOnHoverStyles = {
  transition: "transform 0.25s cubic-bezier(0.68, -0.55, 0.27, 1.55)",
  "@media (hover: hover)": { "&:hover": { transform: "scale(1.1)", zIndex: 1 } },
  "&:has(:focus-visible)": { transform: "scale(1.1)", zIndex: 1 },
  [`@media ${reducedMotionQuery}`]: { transition: "none" },
} as const;
