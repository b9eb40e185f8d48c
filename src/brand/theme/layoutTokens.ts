import { brandColor } from "./brandColor";
import { byBrand } from "./byBrand";
import { lighten } from "./colors";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import { systemColors } from "./systemColors";
import * as vrx from "./vrxPalette";

export const layoutTokens = {
  contentDefaultBreakpointViewWidth: "80vw",
  grid: {
    template: {
      columns: "1fr",
      rows: "1fr",
    },
    gap: "1rem",
  },
  tileSize: byBrand({ QMR: "105px", VRX: "115px", LKQ: "115px" }),
  time: {
    margin: byBrand({ QMR: "6px 0 0 0", VRX: "0", LKQ: "3px 0 0 0" }),
  },
  header: {
    height: byBrand({ QMR: "86px", VRX: "86px", LKQ: "96px" }),
  },
  headerV2: {
    height: "44px",
  },
  headerToggle: {
    activeTabColor: byBrand({ QMR: qmr.gold, VRX: systemColors.white, LKQ: lkq.shoreBlue }),
  },
  headingImage: {
    width: byBrand({ QMR: "50%", VRX: "50%", LKQ: "30%" }),
  },
  footer: {
    active: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.shoreBlue }),
    background: brandColor,
    backgroundHover: lighten(0.2, brandColor),
    color: byBrand({ QMR: qmr.gray, VRX: vrx.duskFog, LKQ: lkq.shoreBlue }),
    height: "min(4.2rem, 84px)",
    logo: {
      size: byBrand({ QMR: "50px", VRX: "55px", LKQ: "60px" }),
      /** Distance by which the logo extends above the footer. */
      rise: byBrand({ QMR: "30px", VRX: "20px", LKQ: "17px" }),
    },
    navBtnSelectedColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
    navBtnUnSelectedColor: byBrand({ QMR: qmr.blue67, VRX: vrx.neutral60 }),
  },
  modal: {
    borderRadius: "4px",
    closeButton: {
      height: "20px",
      width: "20px",
      paddingTop: "2.5rem",
      paddingRight: "2.5rem",
    },
    maxHeight: "90vh",
    padding: {
      vertical: {
        mobile: "2.5rem",
        tablet: "2.5rem",
        desktop: "2.5rem",
      },
      horizontal: {
        mobile: "1.5rem",
        tablet: "4rem",
        desktop: "7.5rem",
      },
    },
    width: {
      mobile: "300px",
      tablet: "670px",
      desktop: "1000px",
    },
  },
  icons: {
    size: {
      mobile: "48px",
      tablet: "70px",
      desktop: "100px",
    },
    profileCardOffset: {
      mobile: "24px",
      tablet: "35px",
      desktop: "50px",
    },
    colors: {
      primary: byBrand({ VRX: vrx.vrxBlue }),
    },
  },
} as const;
