import { brandColor } from "./brandColor";
import { byBrand } from "./byBrand";
import { lighten } from "./colors";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import { systemColors } from "./systemColors";
import * as vrx from "./vrxPalette";

/** Button style in one state, e.g. "hovered". `opacity` defaults to fully opaque. */
type ButtonStyle = { background?: string; borderColor?: string; textColor?: string; opacity?: string };
type ButtonStylesByState = Record<"default" | "hovered" | "active" | "disabled", ButtonStyle>;

type ButtonTokens = Record<"primaryCTA" | "secondaryCTA" | "tertiaryCTA", ButtonStylesByState> & {
  quantity: { default: { background: string; color: string } };
  selectable: ButtonStylesByState & { selectedCheck: { background: string; checkMark: string } };
  day_select: ButtonStylesByState & { badge: { disabled: string; color: string } };
};

export const buttons: ButtonTokens = {
  primaryCTA: {
    default: {
      background: byBrand({ QMR: qmr.gold, VRX: vrx.vrxBlue, LKQ: lkq.shoreBlue }),
      borderColor: byBrand({ QMR: qmr.gold, VRX: vrx.vrxBlue, LKQ: lkq.shoreBlue }),
      textColor: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
    },
    hovered: {
      background: byBrand({ QMR: qmr.goldHover, VRX: vrx.vrxBlueHover, LKQ: lkq.shoreBlueHover }),
      borderColor: byBrand({ QMR: qmr.goldHover, VRX: vrx.vrxBlueHover, LKQ: lkq.shoreBlueHover }),
      textColor: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
    },
    active: {
      background: byBrand({ QMR: qmr.goldHover, VRX: vrx.vrxBluePressed, LKQ: lkq.deepBlue }),
      borderColor: byBrand({ QMR: qmr.goldHover, VRX: vrx.vrxBluePressed }),
      textColor: byBrand({ QMR: systemColors.white, VRX: systemColors.white, LKQ: lkq.deepBlue }),
    },
    disabled: {
      background: byBrand({ QMR: qmr.blue20, VRX: vrx.neutral10, LKQ: lkq.neutral10 }),
      borderColor: byBrand({ QMR: qmr.blue20, VRX: vrx.neutral10, LKQ: lkq.neutral10 }),
      textColor: byBrand({ QMR: systemColors.white, VRX: vrx.neutral30, LKQ: systemColors.white }),
    },
  },
  secondaryCTA: {
    default: {
      background: byBrand({ QMR: qmr.blue, VRX: systemColors.white, LKQ: systemColors.white }),
      borderColor: byBrand({ QMR: qmr.blue, VRX: systemColors.white, LKQ: systemColors.white }),
      textColor: byBrand({ QMR: systemColors.white, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue }),
    },
    hovered: {
      background: byBrand({ QMR: qmr.blueHover, VRX: vrx.whiteHover, LKQ: lkq.deepBlue }),
      borderColor: byBrand({ QMR: qmr.blueHover, VRX: vrx.whiteHover, LKQ: lkq.whiteHover }),
      textColor: byBrand({ QMR: systemColors.white, VRX: vrx.vrxBlue, LKQ: systemColors.white }),
    },
    active: {
      background: byBrand({ QMR: qmr.goldHover, VRX: vrx.whitePressed }),
      borderColor: byBrand({ QMR: qmr.goldHover, VRX: vrx.whitePressed }),
      textColor: systemColors.white,
    },
    disabled: {
      background: systemColors.white,
      borderColor: byBrand({ QMR: qmr.gold, VRX: vrx.duskFog, LKQ: lkq.shoreBlue }),
      textColor: byBrand({ QMR: qmr.gold, VRX: vrx.duskFog, LKQ: lkq.shoreBlue }),
      opacity: "0.6",
    },
  },
  tertiaryCTA: {
    default: {
      background: byBrand({ QMR: systemColors.white, VRX: vrx.delftBlue, LKQ: lkq.deepBlue }),
      borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.delftBlue, LKQ: lkq.deepBlue }),
      textColor: byBrand({ QMR: qmr.blue, VRX: systemColors.white, LKQ: systemColors.white }),
    },
    hovered: {
      background: byBrand({ QMR: qmr.whiteHover, VRX: vrx.delftBlueHover, LKQ: lkq.deepBlueHover }),
      borderColor: byBrand({ QMR: qmr.black, VRX: vrx.vrxBlueHover }),
      textColor: byBrand({ QMR: qmr.blue, VRX: systemColors.white, LKQ: systemColors.white }),
    },
    active: {
      background: byBrand({ QMR: qmr.whiteHover, VRX: vrx.vrxBluePressed, LKQ: lkq.deepBlueHover }),
      borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.vrxBluePressed, LKQ: lkq.deepBlueHover }),
      textColor: byBrand({ QMR: qmr.blue, VRX: systemColors.white, LKQ: systemColors.white }),
    },
    disabled: {
      background: byBrand({ QMR: systemColors.white, VRX: vrx.neutral10, LKQ: systemColors.white }),
      borderColor: byBrand({ QMR: qmr.blue, VRX: vrx.neutral10, LKQ: lkq.neutral10 }),
      textColor: byBrand({ QMR: qmr.blue, VRX: vrx.neutral30, LKQ: lkq.neutral10 }),
      opacity: "0.6",
    },
  },
  quantity: {
    default: {
      background: systemColors.white,
      color: byBrand({ QMR: qmr.gold, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue }),
    },
  },
  selectable: {
    default: {
      background: systemColors.white,
      borderColor: brandColor,
      textColor: brandColor,
    },
    hovered: {
      background: brandColor,
      borderColor: brandColor,
      textColor: systemColors.white,
    },
    active: {
      background: brandColor,
      borderColor: brandColor,
      textColor: systemColors.white,
    },
    disabled: {
      background: systemColors.white,
      borderColor: byBrand({ QMR: qmr.blue67, VRX: vrx.seaFroth, LKQ: lkq.deepBlue }),
      textColor: byBrand({
        QMR: lighten(0.5, qmr.blue),
        VRX: lighten(0.5, vrx.neutral60),
        LKQ: lighten(0.5, lkq.deepBlue),
      }),
    },
    selectedCheck: {
      background: byBrand({ QMR: qmr.lightGray, VRX: vrx.seaFroth, LKQ: lkq.shoreBlue }),
      checkMark: brandColor,
    },
  },
  day_select: {
    default: {
      background: systemColors.white,
      borderColor: byBrand({ QMR: qmr.blue67, VRX: vrx.seaFroth, LKQ: lkq.deepBlue }),
      textColor: brandColor,
    },
    hovered: {
      background: lighten(0.2, brandColor),
      borderColor: brandColor,
      textColor: systemColors.white,
    },
    active: {
      background: lighten(0.2, brandColor),
      borderColor: brandColor,
      textColor: systemColors.white,
    },
    disabled: {
      background: systemColors.white,
      borderColor: byBrand({ QMR: qmr.blue67, VRX: vrx.seaFroth, LKQ: lkq.deepBlue }),
      textColor: byBrand({
        QMR: lighten(0.5, qmr.blue),
        VRX: lighten(0.5, vrx.neutral60),
        LKQ: lighten(0.5, lkq.deepBlue),
      }),
    },
    badge: {
      disabled: byBrand({
        QMR: lighten(0.5, qmr.blue),
        VRX: lighten(0.5, vrx.neutral60),
        LKQ: lighten(0.5, lkq.deepBlue),
      }),
      color: brandColor,
    },
  },
};
