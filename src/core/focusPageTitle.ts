/** Screen readers go on from the new page's title. */
export const focusPageTitle = () => document.getElementById("pagetitle")?.focus();
