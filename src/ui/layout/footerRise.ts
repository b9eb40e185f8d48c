/** How far the classic footer's logo lies over the page. What stands at the page's lower edge keeps that much room below. */
export const footerRise = "var(--footer-rise, 0px)";

/** For what scrolls: what gets the focus isn't left behind the page's bar or the logo, nor is a field in somebody else's frame. */
export const clearOfFooter = { scrollPaddingBottom: `max(var(--above-footer, 0px), ${footerRise})` };
