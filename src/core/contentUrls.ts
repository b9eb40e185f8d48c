import { settings } from "./settings";

interface ContentRoots {
  /** Root URL of the content service's search and files. */
  anchorCMSRoot: string;
  /** Root URL of other content files. */
  contentRoot: string;
}

let readContentRoots = (): ContentRoots => {
  throw new Error("The network api object is not created yet");
};

/** Called at startup. `read` returns the API client's root URLs, which change with the network. */
export function setContentRootsReader(read: () => ContentRoots, isNetworkReachable = () => true) {
  let lastReachableRoots: ContentRoots | undefined;
  readContentRoots = () => {
    // Keep the URLs while the network is unreachable. Otherwise, images on the screen would disappear.
    if (!lastReachableRoots || isNetworkReachable()) {
      const { anchorCMSRoot, contentRoot } = read();
      lastReachableRoots = { anchorCMSRoot, contentRoot };
    }
    return lastReachableRoots;
  };
}

type Id = string | null | undefined;

/**
 * Whether the id is valid. If an id was missing when a link was created, the link contains "null" or "undefined"
 * instead.
 */
const isValidAssetId = (id: Id): id is string => !!id && id !== "null" && id !== "undefined";

/** Returns the URL of a file in the content service. */
export const anchorAssetUrl = (id: Id) =>
  isValidAssetId(id) ? encodeURI(`${readContentRoots().anchorCMSRoot}/anchor/api/${id}`) : null;

export function anchorDownloadUrl(id: Id, { download }: { download?: string } = {}) {
  const url = anchorAssetUrl(id);
  return url && (download === "attachment" || download === "inline") ? `${url}?download=${download}` : url;
}

interface Image {
  src?: string | null;
  alt?: string;
}
export const anchorImageSrc = (image?: Image | null) => anchorAssetUrl(image?.src);

export function anchorImageByKey(record: { images?: Record<string, Id> | null } | null | undefined, key: string) {
  const id = record?.images?.[key];
  return (id && anchorDownloadUrl(id)) || undefined;
}

export const withAnchorImage = <Item extends { image?: Image }>(item: Item) => ({
  ...item,
  image: { alt: item.image?.alt, src: anchorImageSrc(item.image) },
});

export const shorexCatalogImageUrl = (number: number | string) =>
  encodeURI(`${readContentRoots().contentRoot}/onboard-experience/shorex/catalog/${number}-full.jpg`);

/** Returns the URL of one of eight placeholder images. The same excursion always gets the same image. */
export const shorexFallbackImageUrl = (excursionId: string | number) =>
  shorexCatalogImageUrl((Number(String(excursionId).replace(/\D/g, "")) % 8) + 1);

export const unescoIconUrl = (siteCode: string | number) =>
  encodeURI(`${readContentRoots().contentRoot}/onboard-experience/icons/unesco-small-${siteCode}.png`);

/** Returns the URL of an image or page on the brand's public website. */
export const brandSiteUrl = (path: string) => encodeURI(settings.BRAND_SITE_URL + path);
