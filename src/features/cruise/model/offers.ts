import type { ContentFile, ContentRecord, Picture } from "#state/shapes/content";

interface OfferContent {
  image?: { ref?: string };
  altText?: string;
  urlLink?: string;
  label?: string;
  /** ISO dates. */
  startDate?: string;
  endDate?: string;
  lastChance?: boolean;
  lastChanceMessage?: string;
  /** Days from the embarkation, before it when negative. */
  lastChanceActiveFromDay?: number;
  lastChanceEndDay?: number;
  /** "HH:mm" on the ship. */
  lastChanceShipTime?: string;
}

export interface Offer extends Omit<OfferContent, "image"> {
  category?: string[];
  image?: Picture & { ref?: string };
}

/** The offers of one carousel. */
export interface OfferGroup {
  name: string;
  type: string;
  data: Offer[];
}

/** In older records the data itself is the list of the offers. */
export type OfferRecord = ContentRecord<{ category?: string[]; sectionContent?: OfferContent[] } | Offer[]>;

function withPicture({ altText, image, ...offer }: OfferContent, files?: Record<string, ContentFile>): Offer {
  if (!image) return { ...offer, altText };
  const file = files?.[image.ref ?? ""];
  return { ...offer, image: file ? { src: file.path, alt: altText } : image };
}

export const mapOffersCarouselItems = (records: OfferRecord[]): OfferGroup[] =>
  records.flatMap(({ name, type, data, files }) => {
    if (Array.isArray(data)) return [{ name, type, data }];
    if (!data?.sectionContent) return [];
    const offers = data.sectionContent.map((offer) => ({ ...withPicture(offer, files), category: data.category }));
    return [{ name, type, data: offers }];
  });
