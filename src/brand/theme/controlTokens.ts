import { brandColor } from "./brandColor";
import { qmrTypography, vrxTypography } from "./brandTypography";
import { buttons } from "./buttons";
import { byBrand } from "./byBrand";
import { reduceAlpha } from "./colors";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import { systemColors } from "./systemColors";
import * as vrx from "./vrxPalette";

const focusColor = byBrand({ QMR: qmr.gray, VRX: vrx.duskFog, LKQ: lkq.oceanBlue });

export const controlTokens = {
  buttons,
  linkWithArrow: {
    default: {
      backgroundColor: "transparent",
      color: brandColor,
    },
    hover: {
      backgroundColor: byBrand({ QMR: qmr.blue20, VRX: "#02265826", LKQ: lkq.shoreBlue }),
    },
    focus: {
      borderColor: systemColors.focusBlue,
    },
    disabled: {
      color: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral20, LKQ: lkq.neutral20 }),
    },
  },
  outlined: {
    borderColor: byBrand({ QMR: qmr.blue30, VRX: vrx.duskFog, LKQ: lkq.deepBlue }),
    borderRadius: "4px",
  },
  button: {
    explore: byBrand({ QMR: qmr.gold, VRX: systemColors.white, LKQ: lkq.deepBlue }),
    background: byBrand({ QMR: "transparent", VRX: "transparent", LKQ: reduceAlpha(0.45, "#FFF") }),
    textTransform: "capitalize",
    fontSize: byBrand({ QMR: "20px", VRX: "1rem", LKQ: "1rem" }),
    fontWeight: byBrand({ QMR: 600 }),
  },
  explore: {
    text: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
  },
  sendButton: {
    background: byBrand({ QMR: "none", VRX: vrx.neutral5 }),
    color: byBrand({ QMR: qmr.black, VRX: systemColors.altBlue }),
  },
  focus: {
    baseOutline: { outline: `auto 5px ${focusColor}` },
    outline: {
      color: focusColor,
      style: "auto",
      width: "5px",
    },
  },
  inputField: {
    borderColor: byBrand({ QMR: qmr.gold, VRX: vrx.duskFog, LKQ: lkq.deepBlue }),
    backgroundColor: systemColors.white,
    color: byBrand({ QMR: qmr.black, VRX: vrx.neutral90, LKQ: lkq.neutral90 }),
  },
  inputFieldDisabled: {
    borderColor: byBrand({ QMR: qmr.darkGray, VRX: vrx.neutral10, LKQ: lkq.neutral10 }),
    backgroundColor: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral5, LKQ: lkq.neutral5 }),
    color: byBrand({ QMR: qmr.gray, VRX: vrx.neutral30, LKQ: lkq.neutral30 }),
  },
  selectField: {
    disabled: {
      backgroundColor: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral5, LKQ: lkq.neutral5 }),
      borderColor: byBrand({ QMR: qmr.gray, VRX: vrx.neutral10, LKQ: lkq.neutral10 }),
      color: byBrand({ QMR: qmr.gray, VRX: vrx.neutral30, LKQ: lkq.neutral30 }),
    },
  },
  pagination: {
    color: byBrand({ QMR: qmr.darkGray, VRX: vrx.neutral15, LKQ: lkq.shoreBlue }),
    activeColor: brandColor,
    borderRadius: byBrand({ QMR: "0px", VRX: "4px", LKQ: "0px" }),
  },
  calendar: {
    navigation: {
      buttons: {
        arrow: {
          background: byBrand({ QMR: qmr.blue10, VRX: vrx.neutral20 }),
        },
        focus: {
          borderColor: byBrand({ QMR: qmr.blue67, VRX: systemColors.focusBlue }),
        },
        disabled: {
          background: byBrand({ QMR: qmr.blue5, VRX: vrx.neutral10 }),
          color: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral30 }),
        },
      },
    },
    tile: {
      default: {
        common: {
          background: byBrand({ QMR: qmr.blue10, VRX: vrx.neutral20 }),
          color: byBrand({ QMR: qmr.blue, VRX: vrx.neutral90 }),
        },
        today: {
          background: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
          color: byBrand({ QMR: systemColors.white, VRX: systemColors.white }),
        },
      },
      disabled: {
        background: byBrand({ QMR: qmr.blue5, VRX: vrx.neutral10 }),
        color: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral30 }),
      },
      hover: {
        background: byBrand({ QMR: qmr.blue67, VRX: vrx.delftBlue }),
        color: byBrand({ QMR: systemColors.white, VRX: systemColors.white }),
      },
      focus: {
        borderColor: byBrand({ QMR: qmr.blue67, VRX: systemColors.focusBlue }),
      },
    },
    button: {
      background: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
      borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
      color: byBrand({ QMR: systemColors.white, VRX: systemColors.white }),
      hoverBackground: byBrand({ QMR: qmr.blueHover, VRX: vrx.vrxBlueHover }),
    },
  },
  tabSelector: {
    tab: {
      background: {
        selected: byBrand({ QMR: qmr.blue10, VRX: vrx.neutral10 }),
        default: byBrand({ QMR: systemColors.white, VRX: systemColors.white }),
      },
      activeColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
      selectedTextColor: byBrand({ QMR: qmr.blue }),
      inactiveTextDecoration: byBrand({ QMR: "none", VRX: "none" }),
      indicatorDisplay: byBrand({ QMR: "block", VRX: "block" }),
      fontFamily: byBrand({ QMR: qmrTypography.family.openSans, VRX: vrxTypography.family.quasimoda }),
      boldFontFamily: byBrand({ QMR: qmrTypography.family.openSansBold, VRX: vrxTypography.family.quasimodaBold }),
      selectedBoxShadow: byBrand({ QMR: "none" }),
      containerPadding: byBrand({ QMR: "4px", VRX: "0px" }),
      fontSize: byBrand({ QMR: "14px", VRX: "0.875rem" }),
    },
  },
  tileBadge: {
    bold: byBrand({ QMR: "700", VRX: "400", LKQ: "400" }),
    text: byBrand({ QMR: systemColors.white, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue }),
    background: byBrand({ QMR: systemColors.red, VRX: vrx.vrxBlue, LKQ: lkq.shoreBlue }),
    secondaryBackground: byBrand({ QMR: qmr.blue, VRX: vrx.seaFroth, LKQ: lkq.shoreBlue }),
  },
  cardBanner: {
    primary: {
      text: "white",
      background: byBrand({ QMR: systemColors.red, VRX: systemColors.red, LKQ: lkq.shell }),
    },
    secondary: {
      text: "secondary",
      background: byBrand({ QMR: qmr.lightGray, VRX: vrx.duskFog, LKQ: lkq.neutral30 }),
    },
    tertiary: {
      text: "white",
      background: byBrand({ QMR: qmr.darkOrange, VRX: vrx.hullRed, LKQ: lkq.coral }),
    },
    padding: byBrand({ QMR: "0 24px .2rem", VRX: "0.2rem 24px", LKQ: "0 24px .3rem" }),
  },
  nestedListIcon: {
    open: brandColor,
    close: brandColor,
  },
} as const;
