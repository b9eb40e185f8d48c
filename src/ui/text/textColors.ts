import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

export const TEXT_COLORS = {
  BLACK: "black",
  DISABLED: "disabled",
  DARK_GRAY: "darkGray",
  ERROR: "error",
  GRAY: "gray",
  GREY: "grey",
  LIGHT: "light",
  LINK: "link",
  PRIMARY: "primary",
  SECONDARY: "secondary",
  TERTIARY: "tertiary",
  WHITE: "white",
  GRAPHITE: "graphite",
  INHERIT: "inherit",
  CURRENT_COLOR: "currentColor",
} as const;

export type TextColor = (typeof TEXT_COLORS)[keyof typeof TEXT_COLORS];

/** In VRX, the theme's colors for gray text are too pale on white, so use the color of body text. */
const greyTextColor = byBrand({ VRX: brandTheme.textColorBody });

const colorValues: Record<TextColor, string | undefined> = {
  black: brandTheme.black,
  disabled: brandTheme.disabledColor,
  darkGray: brandTheme.darkGray,
  error: brandTheme.errorColor,
  gray: greyTextColor ?? brandTheme.textColorGraySecondary,
  grey: greyTextColor ?? brandTheme.textColorGraySecondary,
  light: brandTheme.textColorLight,
  link: brandTheme.textLink,
  primary: brandTheme.textColorBody,
  secondary: brandTheme.textColorHeadingGeneral,
  tertiary: greyTextColor ?? brandTheme.textColorTertiary,
  white: brandTheme.white,
  graphite: brandTheme.openingHours.tiles.body.color,
  inherit: "inherit",
  currentColor: "currentColor",
};

/** Returns the CSS for a text color. Unknown names get the color of body text. */
export const textColorCss = (color: TextColor) => ({
  color: color in colorValues ? colorValues[color] : brandTheme.textColorBody,
});
