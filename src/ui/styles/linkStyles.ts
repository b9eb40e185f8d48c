/** Styles for a link that is underlined only on hover and focus. */
export const linkStyles = {
  textDecoration: "none",
  "&:focus, &:hover": { textDecoration: "underline" },
} as const;
