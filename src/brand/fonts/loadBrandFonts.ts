import { FLEET_CODE, settings } from "#core/settings";

const FONTS_CSS_STORAGE_KEY = "vrx_aem_fonts_css";
const FONTS_CSS_URL_STORAGE_KEY = "vrx_aem_fonts_css_url";
export const FONTS_STYLESHEET_ID = "aem-fonts-stylesheet";
export const FONTS_LOADED_EVENT = "vrx-fonts-loaded";
export const FONTS_ENABLED_PROPERTY = "--vrx-new-fonts-enabled";

const FONTS_PATH = "/content/dam/vrx/fonts/fonts.css";

/**
 * Loads VRX's new fonts through a style sheet from the content service. If the style sheet has the same origin as the
 * app, stores a copy so that the next start doesn't have to wait for it. Never throws: if loading fails, the app keeps
 * the fonts from the build.
 */
export async function loadBrandFonts(contentRoot: string, enabled = false) {
  if (!enabled || FLEET_CODE !== "VRX") return;
  const root = contentRoot || settings.SHIP_AEM_URL;
  const url = settings.FONTS_CSS_URL || (root && root + FONTS_PATH);
  if (!url) return;

  // This property shows that the new fonts are switched on. `FONTS_ENABLED_PROPERTY` is set later, when their style
  // sheet has loaded.
  document.documentElement.style.setProperty("--vrx-new-fonts-flag", "1");
  if (document.getElementById(FONTS_STYLESHEET_ID)) return;

  const storedFonts = readStoredFontsCss();
  if (storedFonts.css && storedFonts.url === url) return injectFontsCss(storedFonts.css, url);
  if (!isSameOrigin(url)) return linkFontsStylesheet(url);

  try {
    const response = await fetch(url, { credentials: "include", headers: { "x-mobile-app": "ship" } });
    if (!response.ok) throw new Error(`Fonts CSS ${response.status} ${response.statusText}`);
    const css = await response.text();
    storeFontsCss(css, url);
    injectFontsCss(css, url);
  } catch {
    if (storedFonts.css) injectFontsCss(storedFonts.css, storedFonts.url || url);
    else linkFontsStylesheet(url);
  }
}

function injectFontsCss(css: string, cssUrl: string) {
  const style = document.createElement("style");
  style.textContent = css.replace(/url\s*\(\s*['"]?([^'")\s]+)['"]?\s*\)/gi, (match, reference: string) => {
    if (/^(https?:|\/\/|data:)/i.test(reference)) return match;
    const resolvedUrl = parseUrl(reference, parseUrl(cssUrl)?.href);
    return resolvedUrl ? `url('${resolvedUrl}')` : match;
  });
  insertFontsElement(style);
  markFontsLoaded();
}

function linkFontsStylesheet(cssUrl: string) {
  const link = document.createElement("link");
  link.rel = "stylesheet";
  link.href = cssUrl;
  link.onload = markFontsLoaded;
  insertFontsElement(link);
}

/** Inserts the element before the app's own style sheets so that they can override it. */
function insertFontsElement(element: HTMLStyleElement | HTMLLinkElement) {
  if (document.getElementById(FONTS_STYLESHEET_ID)) return;
  element.id = FONTS_STYLESHEET_ID;
  element.type = "text/css";
  const firstStylesheet = document.querySelector('link[rel="stylesheet"]');
  if (firstStylesheet) firstStylesheet.before(element);
  else document.head.append(element);
}

function markFontsLoaded() {
  document.documentElement.style.setProperty(FONTS_ENABLED_PROPERTY, "1");
  window.dispatchEvent(new CustomEvent(FONTS_LOADED_EVENT));
}

function parseUrl(reference: string, base: string = document.baseURI) {
  try {
    return new URL(reference, base);
  } catch {
    return undefined;
  }
}

const isSameOrigin = (url: string) => parseUrl(url)?.origin === window.location.origin;

function readStoredFontsCss() {
  try {
    return {
      css: localStorage.getItem(FONTS_CSS_STORAGE_KEY),
      url: localStorage.getItem(FONTS_CSS_URL_STORAGE_KEY),
    };
  } catch {
    return {};
  }
}

function storeFontsCss(css: string, url: string) {
  try {
    // Store the style sheet before its URL. If there isn't enough space for it, both old entries are kept, and the
    // style sheet still matches its URL.
    localStorage.setItem(FONTS_CSS_STORAGE_KEY, css);
    localStorage.setItem(FONTS_CSS_URL_STORAGE_KEY, url);
  } catch {
    // Storage is full, so the next start has to request the fonts again.
  }
}
