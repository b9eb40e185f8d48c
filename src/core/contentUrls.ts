import { settings } from "./settings";

interface ContentRoots {
  /** Of the content service's search and files. */
  anchorCMSRoot: string;
  /** Of other content files. */
  contentRoot: string;
}

let readContentRoots = (): ContentRoots => {
  throw new Error("The network api object is not created yet");
};

/** Start-up hands over the API client, whose roots change with the network. */
export function setContentRootsReader(read: () => ContentRoots, isNetworkReachable = () => true) {
  let lastReachableRoots: ContentRoots | undefined;
  readContentRoots = () => {
    // What the guest has seen must not go while the connection is away or changes.
    if (!lastReachableRoots || isNetworkReachable()) {
      const { anchorCMSRoot, contentRoot } = read();
      lastReachableRoots = { anchorCMSRoot, contentRoot };
    }
    return lastReachableRoots;
  };
}

type Id = string | null | undefined;

/** An absent id arrives as a text when it went through an address. */
const isValidAssetId = (id: Id): id is string => !!id && id !== "null" && id !== "undefined";

/** The address of a file of the content service. */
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

/** One of eight pictures, always the same for an excursion. */
export const shorexFallbackImageUrl = (excursionId: string | number) =>
  shorexCatalogImageUrl((Number(String(excursionId).replace(/\D/g, "")) % 8) + 1);

export const unescoIconUrl = (siteCode: string | number) =>
  encodeURI(`${readContentRoots().contentRoot}/onboard-experience/icons/unesco-small-${siteCode}.png`);

/** Pictures and pages of the brand's public web site. */
export const brandSiteUrl = (path: string) => encodeURI(settings.BRAND_SITE_URL + path);
