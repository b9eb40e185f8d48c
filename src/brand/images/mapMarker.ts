/*
 * Gives the map marker picture for the brand that `byBrand` picks.
 */
import { byBrand } from "../theme/byBrand";
import lkq from "./LKQ/mapMarker.svg?no-inline";
import qmr from "./QMR/mapMarker.svg?no-inline";
import vrx from "./VRX/mapMarker.svg?no-inline";

export const mapMarker = byBrand({ QMR: qmr, VRX: vrx, LKQ: lkq });
