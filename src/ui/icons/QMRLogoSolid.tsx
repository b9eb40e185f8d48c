import * as qmrPalette from "#brand/theme/qmrPalette";
import { createLogo } from "./createLogo";
import { QMRMark } from "./QMRMark";

export const QMRLogoSolid = createLogo(qmrPalette.darkBeige, qmrPalette.blue, QMRMark);
