import * as lkqPalette from "#brand/theme/lkqPalette";
import { drawLogo } from "./drawLogo";
import { LKQMark } from "./LKQMark";

export const LKQLogoSolid = drawLogo(lkqPalette.shoreBlue, lkqPalette.deepBlue, LKQMark);
