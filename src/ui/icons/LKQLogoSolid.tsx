import * as lkqPalette from "#brand/theme/lkqPalette";
import { createLogo } from "./createLogo";
import { LKQMark } from "./LKQMark";

export const LKQLogoSolid = createLogo(lkqPalette.shoreBlue, lkqPalette.deepBlue, LKQMark);
