export const PAGE_TITLE_ID = "pagetitle";

/** Moves focus to the page's title so that screen readers continue from there. */
export const focusPageTitle = () => document.getElementById(PAGE_TITLE_ID)?.focus({ preventScroll: true });
