import type { ContentRecord, Picture } from "./content";

export interface OfferContent {
  image?: { ref?: string };
  altText?: string;
  urlLink?: string;
  label?: string;
  /** ISO dates. */
  startDate?: string;
  endDate?: string;
  lastChance?: boolean;
  lastChanceMessage?: string;
  /** Days since embarkation. Negative numbers count the days before it. */
  lastChanceActiveFromDay?: number;
  lastChanceEndDay?: number;
  /** "HH:mm" in the ship's local time. */
  lastChanceShipTime?: string;
}

export interface Offer extends Omit<OfferContent, "image"> {
  category?: string[];
  image?: Picture & { ref?: string };
}

/** Offers in one carousel. */
export interface OfferGroup {
  name: string;
  type: string;
  data: Offer[];
}

export interface OrderedContent {
  title?: string;
  order?: number;
}

export interface Cruise101Item extends OrderedContent {
  icon?: string;
  /** HTML. */
  copy?: string;
  linkLabel?: string;
  linkDestination?: string;
  highlightedSection?: {
    highlightedTitle?: string;
    /** HTML. */
    highlightedCopy?: string;
    highlightedIcon?: string;
    linkLabel?: string;
    linkDestination?: string;
  };
}

/** Section of the "Cruise 101" guide. */
export type Cruise101Section = ContentRecord<
  OrderedContent & { active?: boolean; category?: string[]; items?: Cruise101Item[] }
>;

export interface MarketingCardData {
  active?: boolean;
  /** ISO dates of the first and last day on which the card is visible. */
  startdate?: string;
  enddate?: string;
  image?: { ref?: string };
  altText?: string;
  priority?: string;
  title?: string;
  body?: string;
  ctaLabel?: string;
  ctaDestination?: string;
  urlType?: "internal" | "external" | "login";
  /** Feature states in which the card is visible. */
  category?: string[];
}

export interface MarketingCardRecord extends Omit<MarketingCardData, "image" | "priority"> {
  name: string;
  priority: number;
  image: Picture | null;
  cta: { label: string; url: string; urlType: "internal" | "external" | "login" } | null;
}

export interface OverflowCarousel {
  category?: string[];
  elements: { name?: string; sectionItems?: { src?: string; alt?: string; label?: string; link?: string }[] }[];
}

/** Labels of the button that opens the "Cruise 101" guide. */
export interface Cruise101Header {
  category: string[];
  heading?: string | null;
  subHeading?: string | null;
}
