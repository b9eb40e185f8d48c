import * as lkqPalette from "#brand/theme/lkqPalette";
import { createLogo } from "./createLogo";
import { LKQMark } from "./LKQMark";

export const LKQLogo = createLogo(lkqPalette.deepBlue, lkqPalette.shoreBlue, LKQMark);
