import { brandTheme } from "../theme/brandTheme";

/**
 * The first screen's fonts are asked for as soon as the script has come, while it still starts. Earlier they would hold
 * the script up on a slow line; later the text would stand there in another font for longer.
 */
export function preloadFirstScreenFonts() {
  const { defaultFontFamily, buttonFontFamily } = brandTheme.typography;
  for (const font of [`1rem ${defaultFontFamily}`, `600 1rem ${buttonFontFamily}`]) {
    // Whoever needs a font that doesn't come now fetches it again.
    document.fonts.load(font).catch(() => {});
  }
}
