/** A file that belongs to a content record; `path` is relative to the content service. */
export interface ContentFile {
  id: string;
  mimeType: string;
  name: string;
  path: string;
}

/** A record as the content service's search delivers it. */
export interface ContentRecord<Data = Record<string, unknown>> {
  id: string;
  name: string;
  path: string;
  root: string;
  type: string;
  state?: string;
  data: Data;
  /** By the `ref` with which the data names them. */
  files?: Record<string, ContentFile>;
  /** By the `pathRef` with which the data names them. */
  references?: Record<string, ContentRecord>;
}

/** The answer of a content search. */
export interface ContentResults<Data = Record<string, unknown>> {
  results: ContentRecord<Data>[];
  root?: string;
  type?: string;
  query?: string;
}

export interface Picture {
  src?: string;
  alt?: string;
}

export interface LabelledLink {
  label?: string;
  link?: string;
}

export interface ContentPageLink {
  type?: "action" | "internal" | "external" | "" | null;
  action?: string | null;
  url?: string | null;
  text?: string | null;
}

/** A content page as the screens read it, in `app.pageCollection` under its page key. */
export interface ContentPage {
  id: string;
  root: string;
  template: string;
  headline?: string | null;
  subhead?: string | null;
  /** HTML. */
  body?: string | null;
  link?: ContentPageLink;
  image?: Picture;
}

/** The same as the service delivers it. */
export type PageRecord = ContentRecord<
  Pick<ContentPage, "body" | "headline" | "subhead" | "template" | "link"> & {
    image?: { alt?: string; img?: { ref?: string } };
  }
>;

export interface GuidedFeature {
  id: string;
  name: string;
  path: string;
  root: string;
  pages: { pageKey: string; template: string }[];
}

/** A short link under a prompt of the home page or the itinerary. */
export interface ActivityChipRecord {
  id: string;
  name: string;
  label: string;
  /** A route. */
  link: string;
  /** The key of a glyph. */
  icon: string;
  altText: string;
  /** "Homepage" or "Itinerary" */
  page: string;
  sortOrder: number;
}

/** One layout of the classic home page, and of the dining-and-drinks and at-your-service pages (those have no `menu`). */
export interface HomepageConfig {
  name?: string;
  header?: { image?: Picture; text?: string };
  menu?: { text?: string; action?: LabelledLink; items?: string[] };
  content?: HomepageSection[];
}

export interface HomepageSection {
  name?: string;
  size?: "SMALL" | "MEDIUM" | "LARGE";
  category?: string[];
  action?: LabelledLink;
  items?: HomepageItem[];
}

export interface HomepageItem {
  image?: Picture & { altText?: string };
  label?: string;
  link?: string;
  /** The restaurant that a tile of the dining page stands for, and the line below its name. */
  id?: string;
  status?: string;
}

export interface HomeTile {
  name: string;
  category?: string | string[];
  action: LabelledLink;
  item: HomepageItem;
  data: { category?: string | string[]; priority?: string; startdate?: string; enddate?: string };
}

/** An entry of the home menu; `on` and `off` bound the time in which it shows. */
export interface GuestAction {
  icon?: string;
  label?: string;
  link?: string;
  on?: GuestActionBound;
  off?: GuestActionBound;
}

export interface GuestActionBound {
  /** "embarkation" counts from the sail date, anything else from the disembarkation date. */
  active?: string;
  days?: number;
  /** "hh:mm" */
  time?: string;
}

export interface CopyBlock {
  copyBlockTitle?: string;
  /** HTML. */
  copy?: string;
  urlLink?: string;
  urlTitle?: string;
  category?: string[];
}

export interface WineItem {
  id: string;
  name: string;
  category?: string;
  description?: string;
  maxQuantity?: number;
  price?: number;
  wineType?: string;
  wineFamily?: string;
  wineLocation?: string;
  image?: Picture;
}

export interface HoursEntry {
  startTime?: string;
  endTime?: string;
  open24Hours?: boolean;
  subtext?: string;
  /** "yyyy-M-d", of an override only. */
  dates?: string[];
}

export type OpeningHours = ContentRecord<{
  category?: string;
  venue?: { pathRef?: string };
  otherVenue?: string;
  defaultHours?: HoursEntry[];
  overrideHours?: HoursEntry[];
  sortOrder?: number;
  deckNumber?: string | number;
  link?: string;
  venueSubtext?: string;
}>;

export interface FaqSection {
  name: string;
  categories: FaqCategory[];
  /** Its categories have titles of their own. */
  isNested: boolean;
}

export interface FaqCategory {
  title?: string;
  /** Answers are HTML. */
  items?: { question: string; answer: string }[];
}

/** A part of the guide to life on board: loose topics in sections without a title, then those with one. */
export interface LifeOnboardEntry {
  id: string;
  title?: string;
  sections?: LifeOnboardSection[];
}

export interface LifeOnboardSection {
  id: string;
  title?: string;
  topics?: LifeOnboardTopic[];
}

export interface LifeOnboardTopic {
  id: string;
  title?: string;
  /** HTML. */
  description?: string;
}
