import { fontStyles } from "./fontStyles";

/* @__NO_SIDE_EFFECTS__ */
const createTextStyle = (size: string, lineHeight: string, letterSpacing = "0%") => ({
  size,
  weight: fontStyles.weights.regular,
  lineHeight,
  letterSpacing,
});

/* @__NO_SIDE_EFFECTS__ */
const createFontStack = (font: string) => `${font}, sans-serif, system-ui`;

/**
 * Creates a font stack that switches to the brand's new web fonts when they have loaded. Their style sheet sets the
 * custom property or defines the font family.
 */
/* @__NO_SIDE_EFFECTS__ */
const createSwitchableFontStack = (property: string, family: string, font: string) =>
  createFontStack(`var(${property}, "${family}", ${font})`);

const labels = {
  label1: createTextStyle("20px", "100%"),
  label2: createTextStyle("16px", "100%"),
  label3: createTextStyle("14px", "100%"),
  label4: createTextStyle("12px", "100%"),
};

const qmrBodyStyles = {
  body1: createTextStyle("1rem", "150%"),
  body2: createTextStyle("14px", "150%"),
  body3: createTextStyle("12px", "150%"),
  body4: createTextStyle("11px", "150%"),
};

export const qmrTypography = {
  family: {
    gtSuperDisplay: createFontStack("GTSuperText-Regular"),
    openSans: createFontStack("OpenSans-Regular"),
    openSansItalic: createFontStack("OpenSans-Italic"),
    openSansSemiBold: createFontStack("OpenSans-SemiBold"),
    openSansSemiBoldItalic: createFontStack("OpenSans-SemiBoldItalic"),
    openSansBold: createFontStack("OpenSans-Bold"),
    openSansBoldItalic: createFontStack("OpenSans-BoldItalic"),
  },
  mobile: {
    h1: createTextStyle("32px", "110%"),
    h2: createTextStyle("28px", "110%"),
    h3: createTextStyle("22px", "120%"),
    h4: createTextStyle("18px", "120%", "0"),
    ...qmrBodyStyles,
    ...labels,
  },
  desktop: {
    h1: createTextStyle("50px", "110%"),
    h2: createTextStyle("40px", "120%"),
    h3: createTextStyle("28px", "120%"),
    h4: createTextStyle("22px", "120%", "0"),
    ...qmrBodyStyles,
    ...labels,
  },
};

const vrxBodyStyles = {
  body1: createTextStyle("18px", "150%"),
  body2: createTextStyle("1rem", "150%"),
  body3: createTextStyle(".875rem", "150%"),
  body4: createTextStyle("12px", "150%"),
};

export const vrxTypography = {
  family: {
    minion: createSwitchableFontStack("--vrx-headings-font", "VRX Headline", "Minion3-DisplayRegular"),
    quasimoda: createSwitchableFontStack("--vrx-body-font", "VRX Body", "Quasimoda-Regular"),
    quasimodaSemibold: createSwitchableFontStack("--vrx-body-font-semibold", "VRX Body", "Quasimoda-SemiBold"),
    quasimodaBold: createSwitchableFontStack("--vrx-body-font-bold", "VRX Body", "Quasimoda-Bold"),
    legal: createSwitchableFontStack("--vrx-legal-font", "VRX Legal", "Quasimoda-Regular"),
    legalBold: createSwitchableFontStack("--vrx-legal-font-bold", "VRX Legal", "Quasimoda-Bold"),
  },
  mobile: {
    h1: createTextStyle("28px", "120%", "-1%"),
    h2: createTextStyle("24px", "120%", "-1%"),
    h3: createTextStyle("20px", "120%", "-1%"),
    h4: createTextStyle("20px", "120%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
  desktop: {
    h1: createTextStyle("40px", "120%", "-1%"),
    h2: createTextStyle("32px", "120%", "-1%"),
    h3: createTextStyle("24px", "120%", "-1%"),
    h4: createTextStyle("24px", "150%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
};

export const lkqTypography = {
  family: {
    faustina: createFontStack("Faustina-VariableFont_wght"),
    stashVintage: createFontStack("Stash-Bd"),
  },
  mobile: {
    h1: createTextStyle("32px", "100%"),
    h2: createTextStyle("28px", "100%"),
    h3: createTextStyle("24px", "100%"),
    h4: createTextStyle("24px", "120%", "0"),
    body1: createTextStyle("18px", "150%"),
    body2: createTextStyle("1rem", "150%"),
    body3: createTextStyle(".875rem", "150%"),
    body4: createTextStyle("12px", "150%"),
    ...labels,
  },
  desktop: {
    h1: createTextStyle("50px", "100%"),
    h2: createTextStyle("40px", "100%"),
    h3: createTextStyle("28px", "100%"),
    h4: createTextStyle("28px", "120%", "0"),
    body1: createTextStyle("18px", "150%"),
    body2: createTextStyle("16px", "150%"),
    body3: createTextStyle("14px", "150%"),
    body4: createTextStyle("12px", "150%"),
    ...labels,
  },
};
