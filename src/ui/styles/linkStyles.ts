/** How a link reads: underlined only while the pointer or the focus is on it. */
export const linkStyles = {
  textDecoration: "none",
  "&:focus, &:hover": { textDecoration: "underline" },
} as const;
