import type { ContentPage, ContentPageLink, ContentRecord, Picture } from "#state/shapes/content";

type PageRecord = ContentRecord<{
  headline?: string;
  subhead?: string;
  body?: string;
  template?: string;
  link?: Omit<ContentPageLink, "type"> | null;
  image?: { alt?: string; img?: { ref?: string } } | null;
}>;

/** What a press on the page's button does: open a page of the phone's settings, of the app or of the web. */
function linkTypeOf({ action, url, text }: ContentPageLink): ContentPageLink["type"] {
  if (!text) return "";
  if (action) return "action";
  if (!url) return "";
  return url.startsWith("/") ? "internal" : "external";
}

/** The picture, unless its file is missing. */
function pictureOf({ data, files }: PageRecord): Picture | undefined {
  const src = files?.[data.image?.img?.ref ?? ""]?.path;
  return src ? { alt: data.image?.alt, src } : undefined;
}

/** A page as the screens read it, from the editors' record. */
export function toContentPage(record: ContentRecord): ContentPage {
  const page = record as PageRecord;
  const { headline, subhead, body, template = "", link } = page.data;
  const image = pictureOf(page);
  return {
    id: page.id,
    root: page.root,
    template,
    headline,
    subhead,
    body,
    ...(link && { link: { text: link.text, url: link.url, action: link.action, type: linkTypeOf(link) } }),
    ...(image && { image }),
  };
}
