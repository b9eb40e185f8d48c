import { lkqTypography, qmrTypography, vrxTypography } from "./brandTypography";
import { byBrand } from "./byBrand";
import { fontStyles } from "./fontStyles";

type TypeScale = typeof qmrTypography.mobile;

const typeScales = byBrand<{ mobile: TypeScale; desktop: TypeScale }>({
  QMR: qmrTypography,
  VRX: vrxTypography,
  LKQ: lkqTypography,
});

const { regular, semiBold, bold } = fontStyles.weights;
const qmr = qmrTypography.family;
const vrx = vrxTypography.family;
const lkq = lkqTypography.family;

const displayFont = byBrand({ QMR: qmr.gtSuperDisplay, VRX: vrx.minion, LKQ: lkq.faustina });

export const typography = {
  defaultFontFamily: byBrand({ QMR: qmr.gtSuperDisplay, VRX: vrx.quasimoda, LKQ: lkq.faustina }),
  semiBoldFontFamily: byBrand({ QMR: qmr.gtSuperDisplay, VRX: vrx.quasimodaSemibold, LKQ: lkq.faustina }),
  boldFontFamily: byBrand({ QMR: qmr.gtSuperDisplay, VRX: vrx.quasimodaBold, LKQ: lkq.faustina }),
  buttonFontFamily: byBrand({ QMR: qmr.openSans, VRX: vrx.quasimoda, LKQ: lkq.faustina }),
  bookFontFamily: displayFont,
  mediumFontFamily: displayFont,
  lightFontFamily: displayFont,
  headingFontFamily: displayFont,
  semiBoldWeight: byBrand({ QMR: semiBold, VRX: semiBold }),
  boldWeight: byBrand({ QMR: bold, VRX: bold }),
  mobile: {
    ...typeScales.mobile,
    body2: { ...typeScales.mobile.body2, boldWeight: bold },
    body3: { ...typeScales.mobile.body3, boldWeight: byBrand({ QMR: regular, VRX: bold, LKQ: regular }) },
  },
  tablet: typeScales.desktop,
  desktop: typeScales.desktop,
};
