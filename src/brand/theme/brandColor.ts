import { byBrand } from "./byBrand";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import * as vrx from "./vrxPalette";

/** The brand's main color, which most tokens use. */
export const brandColor = byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue });
