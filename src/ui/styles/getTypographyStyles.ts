import { brandTheme } from "#brand/theme/brandTheme";

const { mobile, tablet, desktop } = brandTheme.typography;

interface TypographyEntry {
  size: string;
  weight?: string;
  letterSpacing: string;
  lineHeight: string;
}

/** Converts pixels to rem so that the text follows the font size that the guest has set. */
export const toRem = (size: string) => (size.endsWith("px") ? `${Number.parseFloat(size) / 16}rem` : size);

/** Converts a percentage to em, because older web views don't support percentages for letter spacing. */
export const toEm = (spacing: string) => (spacing.endsWith("%") ? `${Number.parseFloat(spacing) / 100}em` : spacing);

/**
 * Limits the size of headings to a share of the screen's width so that long words still fit on a phone if the guest
 * has set a large font.
 */
function toResponsiveFontSize(size: string) {
  const rem = Number.parseFloat(toRem(size));
  return rem > 1 ? `min(${rem}rem, ${4 * (1 + rem)}vw)` : toRem(size);
}

const toFontStyles = ({ size, weight, letterSpacing, lineHeight }: TypographyEntry, hasWeight: boolean) => ({
  fontSize: toResponsiveFontSize(size),
  fontWeight: hasWeight ? weight : undefined,
  letterSpacing: toEm(letterSpacing),
  lineHeight,
});

/**
 * Returns the font size, letter spacing, line height and weight of a text style for phones, tablets and wide screens.
 * With `hasWeight: false`, the caller sets the weight.
 */
export const getTypographyStyles = (entry: keyof typeof mobile, { hasWeight = true } = {}) => ({
  ...toFontStyles(mobile[entry], hasWeight),
  [`@media ${brandTheme.devices.tablet}`]: toFontStyles(tablet[entry], hasWeight),
  [`@media ${brandTheme.devices.laptopL}`]: toFontStyles(desktop[entry], hasWeight),
});
