import { anchorImageSrc } from "#core/contentUrls";
import type { Picture } from "#state/types/content";

/** The address of a page's picture: a file of the content service, or what lies elsewhere or in the app itself. */
export function resolveContentImageSrc(image?: Picture | null): string | undefined {
  const src = image?.src;
  if (!src || src === "null" || src === "undefined") return undefined;
  return src.startsWith("content") ? (anchorImageSrc(image) ?? undefined) : src;
}
