/** How far the classic footer's logo lies over the page. What stands at the page's lower edge keeps that much room below. */
export const footerLogoOverlap = "var(--footer-rise, 0px)";

/**
 * For what scrolls: what gets the focus isn't left behind the page's bar or the logo, nor is a field in somebody else's
 * frame. Some browsers only bring the line that is typed into sight: the rest is room for the field around it.
 */
export const footerScrollPadding = {
  scrollPaddingBottom: `calc(max(var(--above-footer, 0px), ${footerLogoOverlap}) + 0.75rem)`,
  // The bar itself is always in sight.
  "&:has([data-bar] :focus)": { scrollPaddingBottom: 0 },
};
