export const PAGE_TITLE_ID = "pagetitle";

/** Screen readers go on from the name of the page. */
export const focusPageTitle = () => document.getElementById(PAGE_TITLE_ID)?.focus({ preventScroll: true });
