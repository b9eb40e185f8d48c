import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";

/** For a button on a picture of the sea, where one in the second brand's dark blue is lost. */
export const buttonOnImageStyles = byBrand({ VRX: { "&&": { borderColor: brandTheme.white } } });
