/*
 * Offers one brand's logo in two versions. Each goes through its own `byBrand` call, so a new
 * brand needs both pictures.
 */
import { byBrand } from "../theme/byBrand";
import lkq from "./LKQ/logo.svg?no-inline";
import lkqWhite from "./LKQ/logoWhite.svg?no-inline";
import qmr from "./QMR/logo.svg?no-inline";
import qmrWhite from "./QMR/logoWhite.svg?no-inline";
import vrx from "./VRX/logo.svg?no-inline";
import vrxWhite from "./VRX/logoWhite.svg?no-inline";

export const logoImages = {
  brand: byBrand({ QMR: qmr, VRX: vrx, LKQ: lkq }),
  /** For dark backgrounds. */
  white: byBrand({ QMR: qmrWhite, VRX: vrxWhite, LKQ: lkqWhite }),
};
