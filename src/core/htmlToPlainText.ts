/** Matches the tags that end a line. */
const LINE_END_PATTERN = /<br\b[^>]*>|<\/(p|li|div|h\d)>/gi;

/** Converts HTML from the content service to a single line of plain text: removes tags and decodes entities. */
export function htmlToPlainText(html = "") {
  if (!/[<&]/.test(html)) return html;
  const spacedHtml = html.replace(LINE_END_PATTERN, "$& ");
  return new DOMParser().parseFromString(spacedHtml, "text/html").body.textContent?.trim() ?? "";
}
