/** How far the classic footer's logo lies over the page. What stands at the page's lower edge keeps that much room below. */
export const footerRise = "var(--footer-rise, 0px)";
