/** The editors' HTML, markup and entities, as a text that is shown or spoken as it is. */
export function htmlToPlainText(html = "") {
  if (!/[<&]/.test(html)) return html;
  return new DOMParser().parseFromString(html, "text/html").body.textContent?.trim() ?? "";
}
