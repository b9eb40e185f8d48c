import { byBrand } from "./byBrand";
import * as lkq from "./lkqPalette";
import * as qmr from "./qmrPalette";
import * as vrx from "./vrxPalette";

/** The blue that each brand is known by. Most tokens take it. */
export const brandColor = byBrand({ QMR: qmr.blue, VRX: vrx.vrxBlue, LKQ: lkq.deepBlue });
