import * as lkqPalette from "#brand/theme/lkqPalette";
import { drawLogo } from "./drawLogo";
import { LKQMark } from "./LKQMark";

export const LKQLogo = drawLogo(lkqPalette.deepBlue, lkqPalette.shoreBlue, LKQMark);
