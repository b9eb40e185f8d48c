import { systemColors } from "#brand/theme/systemColors";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { createLogo } from "./createLogo";
import { VRXMark } from "./VRXMark";

export const VRXLogo = createLogo(vrxPalette.vrxBlue, systemColors.white, VRXMark);
