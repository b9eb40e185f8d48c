import { fontStyles } from "./fontStyles";

/* @__NO_SIDE_EFFECTS__ */
const textStyle = (size: string, lineHeight: string, letterSpacing = "0%") => ({
  size,
  weight: fontStyles.weights.regular,
  lineHeight,
  letterSpacing,
});

const labels = {
  label1: textStyle("20px", "100%"),
  label2: textStyle("16px", "100%"),
  label3: textStyle("14px", "100%"),
  label4: textStyle("12px", "100%"),
};

/* @__NO_SIDE_EFFECTS__ */
const fontStack = (font: string) => `${font}, sans-serif, system-ui`;

export const qmrTypography = {
  family: {
    gtSuperDisplay: fontStack("GTSuperText-Regular"),
    openSans: fontStack("OpenSans-Regular"),
    openSansItalic: fontStack("OpenSans-Italic"),
    openSansSemiBold: fontStack("OpenSans-SemiBold"),
    openSansSemiBoldItalic: fontStack("OpenSans-SemiBoldItalic"),
    openSansBold: fontStack("OpenSans-Bold"),
    openSansBoldItalic: fontStack("OpenSans-BoldItalic"),
  },
  mobile: {
    h1: textStyle("32px", "110%"),
    h2: textStyle("28px", "110%"),
    h3: textStyle("22px", "120%"),
    h4: textStyle("18px", "120%", "0"),
    body1: textStyle("1rem", "150%"),
    body2: textStyle("14px", "150%"),
    body3: textStyle("12px", "150%"),
    body4: textStyle("11px", "150%"),
    ...labels,
  },
  desktop: {
    h1: textStyle("50px", "110%"),
    h2: textStyle("40px", "120%"),
    h3: textStyle("28px", "120%"),
    h4: textStyle("22px", "120%", "0"),
    body1: textStyle("1rem", "150%"),
    body2: textStyle("14px", "150%"),
    body3: textStyle("12px", "150%"),
    body4: textStyle("11px", "150%"),
    ...labels,
  },
};

/**
 * Creates a font stack that switches to the brand's new web fonts when they have loaded. Their style sheet sets the
 * custom property or defines the font family.
 */
/* @__NO_SIDE_EFFECTS__ */ const switchableStack = (property: string, family: string, font: string) =>
  fontStack(`var(${property}, "${family}", ${font})`);

const vrxBodyStyles = {
  body1: textStyle("18px", "150%"),
  body2: textStyle("1rem", "150%"),
  body3: textStyle(".875rem", "150%"),
  body4: textStyle("12px", "150%"),
};

export const vrxTypography = {
  family: {
    minion: switchableStack("--vrx-headings-font", "VRX Headline", "Minion3-DisplayRegular"),
    quasimoda: switchableStack("--vrx-body-font", "VRX Body", "Quasimoda-Regular"),
    quasimodaSemibold: switchableStack("--vrx-body-font-semibold", "VRX Body", "Quasimoda-SemiBold"),
    quasimodaBold: switchableStack("--vrx-body-font-bold", "VRX Body", "Quasimoda-Bold"),
    legal: switchableStack("--vrx-legal-font", "VRX Legal", "Quasimoda-Regular"),
    legalBold: switchableStack("--vrx-legal-font-bold", "VRX Legal", "Quasimoda-Bold"),
  },
  mobile: {
    h1: textStyle("28px", "120%", "-1%"),
    h2: textStyle("24px", "120%", "-1%"),
    h3: textStyle("20px", "120%", "-1%"),
    h4: textStyle("20px", "120%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
  desktop: {
    h1: textStyle("40px", "120%", "-1%"),
    h2: textStyle("32px", "120%", "-1%"),
    h3: textStyle("24px", "120%", "-1%"),
    h4: textStyle("24px", "150%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
};

export const lkqTypography = {
  family: {
    faustina: fontStack("Faustina-VariableFont_wght"),
    stashVintage: fontStack("Stash-Bd"),
  },
  mobile: {
    h1: textStyle("32px", "100%"),
    h2: textStyle("28px", "100%"),
    h3: textStyle("24px", "100%"),
    h4: textStyle("24px", "120%", "0"),
    body1: textStyle("18px", "150%"),
    body2: textStyle("1rem", "150%"),
    body3: textStyle(".875rem", "150%"),
    body4: textStyle("12px", "150%"),
    ...labels,
  },
  desktop: {
    h1: textStyle("50px", "100%"),
    h2: textStyle("40px", "100%"),
    h3: textStyle("28px", "100%"),
    h4: textStyle("28px", "120%", "0"),
    body1: textStyle("18px", "150%"),
    body2: textStyle("16px", "150%"),
    body3: textStyle("14px", "150%"),
    body4: textStyle("12px", "150%"),
    ...labels,
  },
};
