/*
 * Gives the blank key card picture for the brand that `byBrand` picks.
 */
import { byBrand } from "../theme/byBrand";
import lkq from "./LKQ/keycard-blank.svg?no-inline";
import qmr from "./QMR/keycard-blank.svg?no-inline";
import vrx from "./VRX/keycard-blank.svg?no-inline";

export const KEYCARD_IMAGE = byBrand({ QMR: qmr, VRX: vrx, LKQ: lkq });
