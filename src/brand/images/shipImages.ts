import QB from "./ships/QB.svg?no-inline";
import QD from "./ships/QD.svg?no-inline";
import QH from "./ships/QH.svg?no-inline";
import QI from "./ships/QI.svg?no-inline";
import QP from "./ships/QP.svg?no-inline";
import QS from "./ships/QS.svg?no-inline";
import ZP from "./ships/ZP.svg?no-inline";

/** By ship code. */
export const shipImages: Record<string, string> = { QB, QD, QH, QI, QP, QS, ZP };
