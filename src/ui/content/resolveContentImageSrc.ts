import { anchorImageSrc } from "#core/contentUrls";
import type { Picture } from "#state/types/content";

/** Returns the URL of a content page's image, which can be in the content service, in the app or on another server. */
export function resolveContentImageSrc(image?: Picture | null): string | undefined {
  const src = image?.src;
  if (!src || src === "null" || src === "undefined") return undefined;
  return src.startsWith("content") ? (anchorImageSrc(image) ?? undefined) : src;
}
