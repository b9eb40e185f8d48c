import { systemColors } from "#brand/theme/systemColors";

/** The ring around what the keyboard has reached; the white gap keeps it visible on any ground. */
export const focusRing = {
  "&:focus-visible": {
    outline: `3px solid ${systemColors.focusBlue}`,
    outlineOffset: "2px",
    boxShadow: `0 0 0 2px ${systemColors.white}`,
  },
} as const;
