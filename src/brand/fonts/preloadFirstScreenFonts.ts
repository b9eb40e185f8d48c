import { brandTheme } from "../theme/brandTheme";

/**
 * Requests the first screen's fonts while the app is starting. An earlier request would delay the script on a slow
 * connection. A later one would leave the text in a fallback font for longer.
 */
export function preloadFirstScreenFonts() {
  const { defaultFontFamily, buttonFontFamily } = brandTheme.typography;
  for (const font of [`1rem ${defaultFontFamily}`, `600 1rem ${buttonFontFamily}`]) {
    // Ignore errors: the browser requests the font again when it renders text in it.
    document.fonts.load(font).catch(() => {});
  }
}
