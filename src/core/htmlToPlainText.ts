/** Converts HTML from the content service to plain text: removes tags and decodes entities. */
export function htmlToPlainText(html = "") {
  if (!/[<&]/.test(html)) return html;
  return new DOMParser().parseFromString(html, "text/html").body.textContent?.trim() ?? "";
}
