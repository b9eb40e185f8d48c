import { fontStyles } from "./fontStyles";

/* @__NO_SIDE_EFFECTS__ */
const text = (size: string, lineHeight: string, letterSpacing = "0%") => ({
  size,
  weight: fontStyles.weights.regular,
  lineHeight,
  letterSpacing,
});

const labels = {
  label1: text("20px", "100%"),
  label2: text("16px", "100%"),
  label3: text("14px", "100%"),
  label4: text("12px", "100%"),
};

/* @__NO_SIDE_EFFECTS__ */
const stack = (font: string) => `${font}, sans-serif, system-ui`;

export const qmrTypography = {
  family: {
    gtSuperDisplay: stack("GTSuperText-Regular"),
    openSans: stack("OpenSans-Regular"),
    openSansItalic: stack("OpenSans-Italic"),
    openSansSemiBold: stack("OpenSans-SemiBold"),
    openSansSemiBoldItalic: stack("OpenSans-SemiBoldItalic"),
    openSansBold: stack("OpenSans-Bold"),
    openSansBoldItalic: stack("OpenSans-BoldItalic"),
  },
  mobile: {
    h1: text("32px", "110%"),
    h2: text("28px", "110%"),
    h3: text("22px", "120%"),
    h4: text("18px", "120%", "0"),
    body1: text("1rem", "150%"),
    body2: text("14px", "150%"),
    body3: text("12px", "150%"),
    body4: text("11px", "150%"),
    ...labels,
  },
  desktop: {
    h1: text("50px", "110%"),
    h2: text("40px", "120%"),
    h3: text("28px", "120%"),
    h4: text("22px", "120%", "0"),
    body1: text("1rem", "150%"),
    body2: text("14px", "150%"),
    body3: text("12px", "150%"),
    body4: text("11px", "150%"),
    ...labels,
  },
};

/**
 * Creates a font stack that switches to the brand's new web fonts when they have loaded. Their style sheet sets the
 * custom property or defines the font family.
 */
/* @__NO_SIDE_EFFECTS__ */ const switchableStack = (property: string, family: string, font: string) =>
  stack(`var(${property}, "${family}", ${font})`);

const vrxBodyStyles = {
  body1: text("18px", "150%"),
  body2: text("1rem", "150%"),
  body3: text(".875rem", "150%"),
  body4: text("12px", "150%"),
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
    h1: text("28px", "120%", "-1%"),
    h2: text("24px", "120%", "-1%"),
    h3: text("20px", "120%", "-1%"),
    h4: text("20px", "120%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
  desktop: {
    h1: text("40px", "120%", "-1%"),
    h2: text("32px", "120%", "-1%"),
    h3: text("24px", "120%", "-1%"),
    h4: text("24px", "150%", "0"),
    ...vrxBodyStyles,
    ...labels,
  },
};

export const lkqTypography = {
  family: {
    faustina: stack("Faustina-VariableFont_wght"),
    stashVintage: stack("Stash-Bd"),
  },
  mobile: {
    h1: text("32px", "100%"),
    h2: text("28px", "100%"),
    h3: text("24px", "100%"),
    h4: text("24px", "120%", "0"),
    body1: text("18px", "150%"),
    body2: text("1rem", "150%"),
    body3: text(".875rem", "150%"),
    body4: text("12px", "150%"),
    ...labels,
  },
  desktop: {
    h1: text("50px", "100%"),
    h2: text("40px", "100%"),
    h3: text("28px", "100%"),
    h4: text("28px", "120%", "0"),
    body1: text("18px", "150%"),
    body2: text("16px", "150%"),
    body3: text("14px", "150%"),
    body4: text("12px", "150%"),
    ...labels,
  },
};
