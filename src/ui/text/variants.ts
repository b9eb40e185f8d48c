import { type CSSObject, css, type SerializedStyles } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";
import { getTypographyStyles } from "../styles/getTypographyStyles";
import { linkStyles } from "../styles/linkStyles";

const { typography } = brandTheme;
const uppercase = { textTransform: "uppercase" } as const;
const headingColor = brandTheme.textColorHeadingGeneral;
const defaultFont = typography.defaultFontFamily;

const getBodyStyles = (entry: "body1" | "body2" | "body3" | "body4") => ({
  color: brandTheme.textColorBody,
  fontFamily: defaultFont,
  ...getTypographyStyles(entry),
});

const getBoldBodyStyles = (entry: "body2" | "body3" | "body4", fontFamily: string, fontWeight?: string) => ({
  color: brandTheme.textColorBody,
  fontFamily,
  ...getTypographyStyles(entry, { hasWeight: false }),
  fontWeight,
});

const getHeadingStyles = (entry: "h1" | "h2" | "h3", color: string) => ({
  color,
  fontFamily: typography.bookFontFamily,
  ...getTypographyStyles(entry),
  margin: "0.6rem 0",
});

const baseVariantStyles = {
  h1: getHeadingStyles("h1", brandTheme.textColorHeading1),
  h2: getHeadingStyles("h2", headingColor),
  h3: getHeadingStyles("h3", headingColor),
  h4: { color: headingColor, fontFamily: defaultFont, ...getTypographyStyles("h4"), ...uppercase },
  h5: { color: headingColor, fontFamily: defaultFont, ...getTypographyStyles("h4"), margin: "10px 0 1rem" },
  pageTitle: { color: headingColor, fontFamily: defaultFont, ...getTypographyStyles("label4"), ...uppercase },
  body1: getBodyStyles("body1"),
  body2: getBodyStyles("body2"),
  body2Bold: getBoldBodyStyles("body2", typography.boldFontFamily, typography.mobile.body2.boldWeight),
  body3: getBodyStyles("body3"),
  body3Bold: getBoldBodyStyles("body3", typography.boldFontFamily, typography.mobile.body3.boldWeight),
  body4: getBodyStyles("body4"),
  body4Bold: getBoldBodyStyles("body4", typography.semiBoldFontFamily, typography.semiBoldWeight),
  bodyDisplay: { color: headingColor, ...getTypographyStyles("body1") },
  cta: { color: headingColor, fontFamily: defaultFont, ...getTypographyStyles("label1"), ...uppercase },
  tabBar: {
    color: headingColor,
    fontFamily: typography.mediumFontFamily,
    ...getTypographyStyles("label2"),
    ...uppercase,
  },
  label: {
    color: brandTheme.labelColors,
    fontFamily: defaultFont,
    ...getTypographyStyles("label3"),
    display: "inline-block",
    marginRight: "0.6rem",
    textTransform: brandTheme.labelTextTransform,
  },
  navLabel: {
    fontFamily: defaultFont,
    ...getTypographyStyles("label4"),
    display: "block",
    textTransform: brandTheme.titleUppercaseTransform,
  },
  srOnly: { position: "absolute", left: "-10000px", top: "auto", width: "1px", height: "1px", overflow: "hidden" },
  link: { color: brandTheme.textLink, cursor: "pointer", ...linkStyles },
  linkBody1: {
    color: brandTheme.textLink,
    fontFamily: defaultFont,
    ...getTypographyStyles("body1"),
    textDecoration: "none",
    "&:hover": { cursor: "pointer" },
  },
  ctaLink: {
    color: brandTheme.textLink,
    fontFamily: defaultFont,
    ...getTypographyStyles("label1"),
    textDecoration: "none",
    ...uppercase,
  },
  ctaLinkButton: {
    color: brandTheme.primary,
    fontFamily: defaultFont,
    ...getTypographyStyles("body2"),
    background: "none",
    border: "none",
    borderBottom: `2px solid ${brandTheme.primary}`,
    borderRadius: 0,
    padding: "10px 0 7px",
    display: "inline-block",
    textDecoration: "none",
    ...uppercase,
  },
} satisfies Record<string, CSSObject>;

const styles = Object.fromEntries(
  // "&&" doubles the class name so that a variant overrides the styles of `styled(Text)`. "&&&" in `Text` overrides
  // both.
  Object.entries(baseVariantStyles).map(([variant, rule]) => [variant, css({ "&&": rule })]),
) as Record<keyof typeof baseVariantStyles, SerializedStyles>;

export const VARIANT_STYLES = {
  ...styles,
  h6: styles.h5,
  headline: styles.h1,
  title: styles.h2,
  subheading: styles.h3,
  p: styles.body1,
  selectorLabel: styles.body2,
};

export type TypographyVariant = keyof typeof VARIANT_STYLES;

/** Default element of each variant. Variants without an entry are rendered as a paragraph. */
export const VARIANT_ELEMENTS: Partial<
  Record<TypographyVariant, "h1" | "h2" | "h3" | "h4" | "h5" | "h6" | "p" | "label" | "a">
> = {
  h1: "h1",
  headline: "h1",
  pageTitle: "h1",
  h2: "h2",
  title: "h2",
  h3: "h3",
  subheading: "h3",
  h4: "h4",
  h5: "h5",
  h6: "h6",
  body1: "p",
  body2: "p",
  body3: "p",
  body4: "p",
  bodyDisplay: "p",
  cta: "p",
  ctaLink: "p",
  tabBar: "p",
  p: "p",
  srOnly: "p",
  label: "label",
  navLabel: "label",
  selectorLabel: "label",
  link: "a",
  ctaLinkButton: "a",
};
