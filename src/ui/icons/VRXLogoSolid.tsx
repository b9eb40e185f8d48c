import { systemColors } from "#brand/theme/systemColors";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { drawLogo } from "./drawLogo";
import { VRXMark } from "./VRXMark";

export const VRXLogoSolid = drawLogo(systemColors.white, vrxPalette.vrxBlue, VRXMark);
