/** Styles for a link, which is only underlined on hover and focus. */
export const linkStyles = {
  textDecoration: "none",
  "&:focus, &:hover": { textDecoration: "underline" },
} as const;
