import DOMPurify, { type Config } from "dompurify";

const config: Config = {
  ALLOWED_TAGS: ["a", "p", "br", "strong", "em", "u", "b", "i", "span", "div", "img"],
  ALLOWED_ATTR: ["href", "target", "rel", "src", "alt", "width", "height", "style", "class", "id"],
  ADD_ATTR: ["target", "rel"],
  KEEP_CONTENT: true,
  RETURN_DOM: false,
  RETURN_DOM_FRAGMENT: false,
};

const isEscapedHtml = (text: string) => /&[lg]t;/.test(text) && !/[<>]/.test(text);

/** Decodes "&amp;" after "&lt;" and "&gt;". Otherwise, text that was escaped twice would turn into HTML elements. */
const decodeHtmlEntities = (text: string) =>
  text
    .replaceAll("&lt;", "<")
    .replaceAll("&gt;", ">")
    .replaceAll("&amp;", "&")
    .replaceAll("&quot;", '"')
    .replaceAll("&#039;", "'");

/**
 * Replaces headings, list items and table rows with divs, because the sanitiser keeps only their text. Otherwise, words
 * would run together: the cells "Deck 5" and "10:00" would read "Deck 510:00".
 */
const replaceBlocksWithLines = (html: string) =>
  html
    // Also remove the table tags. Otherwise, browsers would move the divs out of the table, but leave the cells' text
    // in it.
    .replace(/<\/?table\b[^>]*>/gi, "")
    .replace(/<\/t[dh]>/gi, " ")
    .replace(/<(\/?)(?:tr|h[1-6])\b[^>]*>/gi, "<$1div>")
    .replace(/<li\b[^>]*>(\s*<p\b[^>]*>)?/gi, '<div style="display: list-item; margin-left: 1.25em">$1')
    .replace(/<\/li>/gi, "</div>");

/** Removes everything dangerous from a server's HTML. If all of the HTML is escaped, decodes it first. */
export const sanitizeHtml = (html: string) =>
  DOMPurify.sanitize(replaceBlocksWithLines(isEscapedHtml(html) ? decodeHtmlEntities(html) : html), config);
