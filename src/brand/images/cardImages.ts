import { byBrand } from "../theme/byBrand";
import fallback from "./cardFallback.svg?no-inline";
import adult from "./LKQ/keycard-adult.svg?no-inline";
import children from "./LKQ/keycard-children.svg?no-inline";
import qmr from "./QMR/keycard.svg?no-inline";
import blue from "./VRX/keycard-blue.svg?no-inline";
import gold from "./VRX/keycard-gold.svg?no-inline";
import orange from "./VRX/keycard-orange.svg?no-inline";
import watermarked from "./VRX/keycard-watermarked.svg?no-inline";

/** `fallback` replaces missing pictures. The other images are key card backgrounds. */
export const cardImages: { fallback: string; "bg-qmr"?: string } = {
  fallback,
  ...byBrand<Record<string, string>>({
    QMR: { "bg-qmr": qmr },
    VRX: { "bg-blue": blue, "bg-gold": gold, "bg-orange": orange, "bg-watermarked": watermarked },
    LKQ: { "bg-adult": adult, "bg-children": children },
  }),
};
