import { byBrand } from "./byBrand";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import * as vrx from "./vrxPalette";

/** Main colour of the brand. Most tokens use it. */
export const brandColor = byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue });
