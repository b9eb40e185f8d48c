import { systemColors } from "#brand/theme/systemColors";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { drawLogo } from "./drawLogo";
import { VRXMark } from "./VRXMark";

export const VRXLogo = drawLogo(vrxPalette.vrxBlue, systemColors.white, VRXMark);
