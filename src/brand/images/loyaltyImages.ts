import { byBrand } from "../theme/byBrand";
import anchor from "./LKQ/tier-anchor.svg?no-inline";
import CLUB from "./QMR/tier-CLUB.svg?no-inline";
import DIAMOND from "./QMR/tier-DIAMOND.svg?no-inline";
import DIAMOND_ELITE from "./QMR/tier-DIAMOND_ELITE.svg?no-inline";
import GOLD from "./QMR/tier-GOLD.svg?no-inline";
import PLATINUM from "./QMR/tier-PLATINUM.svg?no-inline";
import SILVER from "./QMR/tier-SILVER.svg?no-inline";
import AMBRELS from "./VRX/tier-AMBRELS.svg?no-inline";
import FIVE from "./VRX/tier-FIVE.svg?no-inline";
import FOUR from "./VRX/tier-FOUR.svg?no-inline";
import ONE from "./VRX/tier-ONE.svg?no-inline";
import THREE from "./VRX/tier-THREE.svg?no-inline";
import TWO from "./VRX/tier-TWO.svg?no-inline";

/** Loyalty tier badges, by the tier's `image`. */
export const loyaltyImages = byBrand<Record<string, string>>({
  QMR: { CLUB, SILVER, GOLD, PLATINUM, DIAMOND, DIAMOND_ELITE },
  VRX: { ONE, TWO, THREE, FOUR, FIVE, AMBRELS },
  LKQ: { anchor },
});
