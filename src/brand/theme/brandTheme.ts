import { BREAKPOINTS, devices } from "./breakpoints";
import { colorTokens } from "./colorTokens";
import { controlTokens } from "./controlTokens";
import { featureTokens } from "./featureTokens";
import { layoutTokens } from "./layoutTokens";
import { shadows } from "./shadows";
import { systemColors } from "./systemColors";
import { typography } from "./typography";

/** All of the app's style tokens, with the current brand's values. */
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
