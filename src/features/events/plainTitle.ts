/** A title, which may hold markup and entities, as screen readers and dialogs say it. */
export function plainTitle(html = "") {
  if (!/[<&]/.test(html)) return html;
  return new DOMParser().parseFromString(html, "text/html").body.textContent?.trim() ?? "";
}
