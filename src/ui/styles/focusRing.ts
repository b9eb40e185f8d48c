import { systemColors } from "#brand/theme/systemColors";

/**
 * Styles for the ring around the element with keyboard focus. The white gap keeps the ring visible on any background.
 */
export const focusRing = {
  "&:focus-visible": {
    outline: `3px solid ${systemColors.focusBlue}`,
    outlineOffset: "2px",
    boxShadow: `0 0 0 2px ${systemColors.white}`,
  },
} as const;
