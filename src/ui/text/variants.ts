import { type CSSObject, css, type SerializedStyles } from "@emotion/react";
import { brandTheme } from "#brand/theme/brandTheme";
import { linkStyles } from "./linkStyles";
import { typeRules } from "./typeRules";

const { typography } = brandTheme;
const uppercase = { textTransform: "uppercase" } as const;
const heading = brandTheme.textColorHeadingGeneral;
const plain = typography.defaultFontFamily;

const body = (entry: "body1" | "body2" | "body3" | "body4") => ({
  color: brandTheme.textColorBody,
  fontFamily: plain,
  ...typeRules(entry),
});

const boldBody = (entry: "body2" | "body3" | "body4", fontFamily: string, fontWeight?: string) => ({
  color: brandTheme.textColorBody,
  fontFamily,
  ...typeRules(entry, false),
  fontWeight,
});

const headingRules = (entry: "h1" | "h2" | "h3", color: string) => ({
  color,
  fontFamily: typography.bookFontFamily,
  ...typeRules(entry),
  margin: "0.6rem 0",
});

const distinctRules = {
  h1: headingRules("h1", brandTheme.textColorHeading1),
  h2: headingRules("h2", heading),
  h3: headingRules("h3", heading),
  h4: { color: heading, fontFamily: plain, ...typeRules("h4"), ...uppercase },
  h5: { color: heading, fontFamily: plain, ...typeRules("h4"), margin: "10px 0 1rem" },
  pageTitle: { color: heading, fontFamily: plain, ...typeRules("label4"), ...uppercase },
  body1: body("body1"),
  body2: body("body2"),
  body2Bold: boldBody("body2", typography.boldFontFamily, typography.mobile.body2.boldWeight),
  body3: body("body3"),
  body3Bold: boldBody("body3", typography.boldFontFamily, typography.mobile.body3.boldWeight),
  body4: body("body4"),
  body4Bold: boldBody("body4", typography.semiBoldFontFamily, typography.semiBoldWeight),
  bodyDisplay: { color: heading, ...typeRules("body1") },
  cta: { color: heading, fontFamily: plain, ...typeRules("label1"), ...uppercase },
  tabBar: { color: heading, fontFamily: typography.mediumFontFamily, ...typeRules("label2"), ...uppercase },
  label: {
    color: brandTheme.labelColors,
    fontFamily: plain,
    ...typeRules("label3"),
    display: "inline-block",
    marginRight: "0.6rem",
    textTransform: brandTheme.labelTextTransform,
  },
  navLabel: {
    fontFamily: plain,
    ...typeRules("label4"),
    display: "block",
    textTransform: brandTheme.titleUppercaseTransform,
  },
  srOnly: { position: "absolute", left: "-10000px", top: "auto", width: "1px", height: "1px", overflow: "hidden" },
  link: { color: brandTheme.textLink, cursor: "pointer", ...linkStyles },
  linkBody1: {
    color: brandTheme.textLink,
    fontFamily: plain,
    ...typeRules("body1"),
    textDecoration: "none",
    "&:hover": { cursor: "pointer" },
  },
  ctaLink: {
    color: brandTheme.textLink,
    fontFamily: plain,
    ...typeRules("label1"),
    textDecoration: "none",
    ...uppercase,
  },
  ctaLinkButton: {
    color: brandTheme.primary,
    fontFamily: plain,
    ...typeRules("body2"),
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

const rules: Record<
  keyof typeof distinctRules | "h6" | "headline" | "title" | "subheading" | "p" | "selectorLabel",
  CSSObject
> = {
  ...distinctRules,
  h6: distinctRules.h5,
  headline: distinctRules.h1,
  title: distinctRules.h2,
  subheading: distinctRules.h3,
  p: distinctRules.body1,
  selectorLabel: distinctRules.body2,
};

export type TypographyVariant = keyof typeof rules;

// Twice the class: above a caller's plain restyling, below the overrides of a single text.
const built = new Map<object, SerializedStyles>();
const build = (rule: CSSObject) => {
  if (!built.has(rule)) built.set(rule, css({ "&&": rule }));
  return built.get(rule) as SerializedStyles;
};

export const VARIANT_STYLES = Object.fromEntries(
  Object.entries(rules).map(([variant, rule]) => [variant, build(rule)]),
) as Record<TypographyVariant, SerializedStyles>;

/** What carries a variant's text when the caller doesn't say; variants without an entry stand in a paragraph. */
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
