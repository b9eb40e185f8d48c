import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

/**
 * Styles for a button on a picture of the sea. In VRX, the dark blue button would be hard to see without a white
 * border.
 */
export const buttonOnImageStyles = byBrand({ VRX: { "&&": { borderColor: brandTheme.white } } });
