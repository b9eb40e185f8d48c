import { brandTheme } from "#brand/theme/brandTheme";

/** Width of a purchase's summary panels on tablets and wider screens. */
export const summaryWidthStyles = { [`@media ${brandTheme.devices.tablet}`]: { maxWidth: "545px", margin: "0 auto" } };
