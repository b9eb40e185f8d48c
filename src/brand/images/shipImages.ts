import { SHIP_NAMES_BY_CODE } from "#core/shipNames";
import { byBrand } from "../theme/byBrand";
import lkqShip from "./LKQ/ship.svg?no-inline";
import QB from "./QMR/ships/QB.svg?no-inline";
import QD from "./QMR/ships/QD.svg?no-inline";
import QH from "./QMR/ships/QH.svg?no-inline";
import QI from "./QMR/ships/QI.svg?no-inline";
import QP from "./QMR/ships/QP.svg?no-inline";
import QS from "./QMR/ships/QS.svg?no-inline";
import ZP from "./QMR/ships/ZP.svg?no-inline";
import vrxShip from "./VRX/ship.svg?no-inline";

/** Maps every ship code to the same picture. */
const repeatForAllShips = (picture: string) =>
  Object.fromEntries(Object.keys(SHIP_NAMES_BY_CODE).map((code) => [code, picture]));

/** Ship pictures by ship code. */
export const shipImages = byBrand<Record<string, string>>({
  QMR: { QB, QD, QH, QI, QP, QS, ZP },
  VRX: repeatForAllShips(vrxShip),
  LKQ: repeatForAllShips(lkqShip),
});
