import type { ContentRecord } from "#state/shapes/content";

interface Ordered {
  title?: string;
  order?: number;
}

export interface Cruise101Item extends Ordered {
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

/** One section of the guide to cruising. */
export type Cruise101Section = ContentRecord<
  Ordered & { active?: boolean; category?: string[]; items?: Cruise101Item[] }
>;

/** What has no order comes last. */
const byOrderThenTitle = (a: Ordered, b: Ordered) =>
  (a.order ?? Number.MAX_SAFE_INTEGER) - (b.order ?? Number.MAX_SAFE_INTEGER) ||
  (a.title ?? "").toLowerCase().localeCompare((b.title ?? "").toLowerCase());

export const sortCruise101 = (sections: Cruise101Section[]): Cruise101Section[] =>
  [...sections]
    .sort((a, b) => byOrderThenTitle(a.data, b.data))
    .map((section) => {
      const items = Array.isArray(section.data.items) ? [...section.data.items].sort(byOrderThenTitle) : [];
      return { ...section, data: { ...section.data, items } };
    });
