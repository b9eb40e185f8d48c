import { brandTheme } from "#brand/theme/brandTheme";

/** What the panels of a purchase have in common from the tablet on. */
export const summaryWidthStyles = { [`@media ${brandTheme.devices.tablet}`]: { maxWidth: "545px", margin: "0 auto" } };
