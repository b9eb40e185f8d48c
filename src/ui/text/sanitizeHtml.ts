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

/** The order counts: a text that was escaped twice must end as text, not as markup. */
const decodeHtmlEntities = (text: string) =>
  text
    .replaceAll("&lt;", "<")
    .replaceAll("&gt;", ">")
    .replaceAll("&amp;", "&")
    .replaceAll("&quot;", '"')
    .replaceAll("&#039;", "'");

/** Lists aren't among the allowed elements. In their place each entry gets a line of its own, with a bullet. */
const replaceListsWithLines = (html: string) =>
  html
    .replace(/<li\b[^>]*>(\s*<p\b[^>]*>)?/gi, '<div style="display: list-item; margin-left: 1.25em">$1')
    .replace(/<\/li>/gi, "</div>");

/** Markup from outside as the page may show it. Markup that arrived escaped is decoded first. */
export const sanitizeHtml = (html: string) =>
  DOMPurify.sanitize(replaceListsWithLines(isEscapedHtml(html) ? decodeHtmlEntities(html) : html), config);
