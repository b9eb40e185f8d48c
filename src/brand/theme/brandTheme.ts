import { BREAKPOINTS, devices } from "./breakpoints";
import { colorTokens } from "./colorTokens";
import { controlTokens } from "./controlTokens";
import { featureTokens } from "./featureTokens";
import { layoutTokens } from "./layoutTokens";
import { shadows } from "./shadows";
import { systemColors } from "./systemColors";
import { typography } from "./typography";

/** All style tokens of the app, with the values of the current brand. */
export const brandTheme = {
  systemColors,
  ...colorTokens,
  ...shadows,
  typography,
  ...controlTokens,
  breakpoints: BREAKPOINTS,
  devices,
  ...layoutTokens,
  ...featureTokens,
};

export type BrandTheme = typeof brandTheme;
