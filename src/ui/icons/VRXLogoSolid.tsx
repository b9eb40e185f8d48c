import { systemColors } from "#brand/theme/systemColors";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { createLogo } from "./createLogo";
import { VRXMark } from "./VRXMark";

export const VRXLogoSolid = createLogo(systemColors.white, vrxPalette.vrxBlue, VRXMark);
