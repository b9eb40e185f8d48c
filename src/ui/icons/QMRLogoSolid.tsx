import * as qmrPalette from "#brand/theme/qmrPalette";
import { drawLogo } from "./drawLogo";
import { QMRMark } from "./QMRMark";

export const QMRLogoSolid = drawLogo(qmrPalette.darkBeige, qmrPalette.blue, QMRMark);
