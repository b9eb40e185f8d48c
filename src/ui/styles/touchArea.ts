/**
 * Styles that enlarge the touch area of a small control to at least 44 pixels. The control must have a CSS `position`.
 */
export const touchArea = {
  "&::after": {
    content: '""',
    position: "absolute",
    top: "50%",
    left: "50%",
    width: "100%",
    minWidth: "44px",
    height: "100%",
    minHeight: "44px",
    transform: "translate(-50%, -50%)",
  },
} as const;
