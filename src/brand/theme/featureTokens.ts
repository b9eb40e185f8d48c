import { brandColor } from "./brandColor";
import { lkqTypography, qmrTypography, vrxTypography } from "./brandTypography";
import { byBrand } from "./byBrand";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import { shadows } from "./shadows";
import { systemColors } from "./systemColors";
import * as vrx from "./vrxPalette";

export const featureTokens = {
  itinerarySectionTitle: {
    fontFamily: byBrand({
      QMR: qmrTypography.family.gtSuperDisplay,
      VRX: vrxTypography.family.quasimodaSemibold,
      LKQ: lkqTypography.family.faustina,
    }),
    fontWeight: byBrand({ QMR: "400", VRX: "600", LKQ: "600" }),
    fontSize: byBrand({ QMR: "20px", VRX: "22px", LKQ: "20px" }),
    lineHeight: byBrand({ QMR: "120%", VRX: "150%", LKQ: "150%" }),
  },
  homeMarkettingContentCard: {
    background: byBrand({ QMR: vrx.neutral5, VRX: vrx.neutral5 }),
    titleColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
    descriptionColor: byBrand({ QMR: vrx.neutral100, VRX: vrx.neutral100 }),
    ctaColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
    titleFontFamily: byBrand({ QMR: "GT Super Display", VRX: "Minion 3 Display" }),
    titleFontSize: byBrand({ QMR: "22px", VRX: "24px" }),
    titleLetterSpacing: byBrand({ QMR: "0", VRX: "-0.24px" }),
    ctaBtnFontFamily: byBrand({ QMR: "Open Sans", VRX: "Quasimoda" }),
    borderRadius: byBrand({ QMR: "0", VRX: "4px 4px 0 4px" }),
    imageBorderRadius: byBrand({ QMR: "4px 0 0 4px", VRX: "0" }),
    bodyBorderRadius: byBrand({ QMR: "0", VRX: "4px 0 0 4px" }),
  },
  homeV2: {
    dayCard: {
      itineraryLink: {
        color: byBrand({ QMR: qmr.blue67, VRX: vrx.delftBlue }),
        size: byBrand({ QMR: "14px", VRX: "12px" }),
        fontFamily: byBrand({ QMR: "Helvetica Now Text", VRX: vrxTypography.family.quasimoda }),
      },
      noActText: {
        color: byBrand({ QMR: vrx.neutral70, VRX: vrx.neutral60 }),
        size: byBrand({ QMR: "14px", VRX: ".875rem" }),
        fontFamily: byBrand({ QMR: "Open Sans", VRX: vrxTypography.family.quasimoda }),
      },
      timeText: byBrand({ QMR: qmr.black, VRX: vrx.vrxBlue }),
      itineraryCardTitle: {
        fontFamily: byBrand({ QMR: "GT Super Display", VRX: vrxTypography.family.minion }),
      },
      activityTitleColor: byBrand({ QMR: qmr.blue67, VRX: vrx.delftBlue }),
      activityWaitListColor: byBrand({ QMR: qmr.black, VRX: vrx.neutral80 }),
      excursionBtnTextColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
      excursionBtnBorderColor: byBrand({ QMR: qmr.blue30, VRX: vrx.vrxBlue }),
    },
    copyBlock: {
      padding: byBrand({ QMR: "24px", VRX: "16px" }),
      gap: byBrand({ QMR: "12px", VRX: "0.6rem" }),
    },
  },
  bountiva: {
    personPriceFontSize: byBrand({ QMR: "1rem", VRX: "16px" }),
  },
  shorex: {
    detail: {
      activity: {
        background: byBrand({ QMR: qmr.aqua, VRX: vrx.seaFroth, LKQ: lkq.shoreBlue }),
      },
    },
    catalogCard: {
      background: brandColor,
      size: {
        mobile: "10rem",
        tablet: "12rem",
      },
      content: {
        padding: "0.5rem",
      },
    },
    bookingConfirmation: {
      icon: byBrand({ QMR: qmr.aqua, VRX: vrx.seaFroth, LKQ: systemColors.white }),
    },
  },
  horizontalCard: {
    background: brandColor,
    size: {
      min: "5rem",
      max: "12rem",
    },
    content: {
      padding: "0.7rem",
    },
  },
  spa: {
    detail: {
      activity: {
        background: byBrand({ QMR: qmr.aqua, VRX: vrx.seaFroth, LKQ: lkq.deepBlue }),
      },
    },
    catalogCard: {
      background: brandColor,
      size: {
        mobile: "10rem",
        tablet: "12rem",
      },
      content: {
        padding: "0.5rem",
      },
    },
    bookingCard: {
      background: brandColor,
      size: {
        mobile: "7rem",
        tablet: "12rem",
      },
      content: {
        padding: "0.7rem",
      },
    },
    selectedCheck: {
      background: byBrand({ QMR: qmr.lightGray, VRX: vrx.seaFroth, LKQ: lkq.shoreBlue }),
      checkMark: brandColor,
    },
    daySelectButton: {
      default: {
        background: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
        borderColor: byBrand({ QMR: qmr.blue67, VRX: vrx.seaFroth, LKQ: lkq.deepBlue }),
        textColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: systemColors.white }),
      },
      hovered: {
        background: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlueHover }),
        borderColor: byBrand({ QMR: qmr.blue67, VRX: vrx.seaFroth }),
        textColor: systemColors.white,
      },
    },
    appointmentSelectButton: {
      default: {
        background: systemColors.white,
        borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue }),
        textColorTime: brandColor,
        textColorPrice: byBrand({ QMR: qmr.darkGray, VRX: vrx.vrxBlueHover }),
      },
      hovered: {
        background: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: lkq.shoreBlue }),
        borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: "transparent" }),
        textColorTime: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
        textColorPrice: byBrand({ QMR: qmr.lightGray, VRX: vrx.neutral15 }),
      },
    },
  },
  giftCard: {
    background: {
      active: byBrand({ QMR: qmr.gold, VRX: vrx.delftBlue, LKQ: lkq.deepBlue }),
      disabled: byBrand({ QMR: qmr.gold, VRX: vrx.vrxBluePressed, LKQ: lkq.deepBlueHover }),
    },
    statusBar: {
      expired: {
        backgroundColor: systemColors.lightRed,
        color: systemColors.red,
      },
      redeemed: {
        backgroundColor: systemColors.lightGreen,
        color: systemColors.green,
      },
    },
  },
  wallet: {
    cruiseExtras: {
      background: {
        adult: lkq.oceanBlue,
        child: lkq.lightLime,
      },
    },
  },
  olci: {
    guestCard: {
      background: byBrand({ QMR: qmr.blue5, VRX: vrx.neutral5, LKQ: lkq.neutral15 }),
      body: byBrand({ QMR: qmr.black, VRX: vrx.neutral90, LKQ: lkq.neutral90 }),
      boxShadow: shadows.boxShadow.boxShadow,
    },
    appButton: byBrand({ VRX: { marginBottom: "20px", padding: "0 20px" } }),
  },
  guidedWifi: {
    offline: {
      background: systemColors.red,
      color: systemColors.white,
    },
    disconnected: {
      background: systemColors.lightRed,
      color: systemColors.red,
    },
    connected: {
      background: systemColors.lightGreen,
      color: systemColors.green,
    },
  },
  openingHours: {
    tiles: {
      body: {
        color: byBrand({ VRX: vrx.neutral90 }),
      },
    },
  },
  overlay: {
    color: byBrand({ QMR: qmr.black, VRX: vrx.neutral100, LKQ: systemColors.white }),
    opacity: byBrand({ QMR: 0.53, VRX: 0.53, LKQ: 0.28 }),
  },
} as const;
