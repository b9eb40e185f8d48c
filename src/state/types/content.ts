/** File attached to a content record. Its `path` is relative to the content service's URL. */
export interface ContentFile {
  id: string;
  mimeType: string;
  name: string;
  path: string;
}

/** Record in the format that the content service's search returns. */
export interface ContentRecord<Data = Record<string, unknown>> {
  id: string;
  name: string;
  path: string;
  root: string;
  type: string;
  state?: string;
  data: Data;
  /** Attached files, by the `ref` that `data` uses for them. */
  files?: Record<string, ContentFile>;
  /** Linked records, by the `pathRef` that `data` uses for them. */
  references?: Record<string, ContentRecord>;
}

/** Response to a content search. */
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

/** Content page in the format that the screens use. `app.pageCollection` stores it under its page key. */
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

/** Content page in the content service's format. */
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

/** Chip that links to a bookable activity, on the home page or the itinerary page. */
export interface ActivityChipRecord {
  id: string;
  name: string;
  label: string;
  /** Route that the link opens. */
  link: string;
  /** Name of the icon. */
  icon: string;
  altText: string;
  /** "Homepage" or "Itinerary" */
  page: string;
  sortOrder: number;
}

/**
 * Layout of the classic home page, the dining page or the "At your service" page. Only the home page has a `menu`.
 */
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
  /** For tiles on the dining page: the restaurant's id, and a second line (`status`) below its name. */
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

/** Entry in the home menu. It is visible from `on` until `off`. */
export interface GuestAction {
  icon?: string;
  label?: string;
  link?: string;
  on?: GuestActionBound;
  off?: GuestActionBound;
}

export interface GuestActionBound {
  /** Date that `days` is counted from: the sail date if "embarkation", otherwise the date of disembarkation. */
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
  /** Dates in the format "yyyy-M-d". Only set if these opening hours override the usual ones. */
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
  /** Whether the categories have titles of their own. */
  isNested: boolean;
}

export interface FaqCategory {
  title?: string;
  /** The answers are HTML. */
  items?: { question: string; answer: string }[];
}

/** Entry in the guide to life on board. Topics in sections without a title are shown first. */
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
