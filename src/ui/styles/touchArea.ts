/** Room for a thumb around a control that looks smaller. The control has to be positioned. */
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
