/**
 * Height of the part of the classic footer's logo that covers the page. Elements at the bottom of the page need this
 * much space below them.
 */
export const footerLogoOverlap = "var(--footer-rise, 0px)";

/**
 * Styles for scrollable elements. They keep the focused element, or an iframe with the focused field, visible above the
 * page's bottom bar and the footer's logo. Some browsers only scroll to the line with the cursor, so the padding
 * includes space for the rest of the field.
 */
export const footerScrollPadding = {
  scrollPaddingBottom: `calc(max(var(--above-footer, 0px), ${footerLogoOverlap}) + 0.75rem)`,
  // The bar itself is always visible, so nothing has to scroll if focus is inside the bar.
  "&:has([data-bar] :focus)": { scrollPaddingBottom: 0 },
};
