import type { Cruise101Section, OrderedContent } from "#state/types/home";

/** Entries without an order come last. */
const compareByOrderThenTitle = (a: OrderedContent, b: OrderedContent) =>
  (a.order ?? Number.MAX_SAFE_INTEGER) - (b.order ?? Number.MAX_SAFE_INTEGER) ||
  (a.title ?? "").toLowerCase().localeCompare((b.title ?? "").toLowerCase());

export const sortCruise101Sections = (sections: Cruise101Section[]): Cruise101Section[] =>
  [...sections]
    .sort((a, b) => compareByOrderThenTitle(a.data, b.data))
    .map((section) => {
      const items = Array.isArray(section.data.items) ? [...section.data.items].sort(compareByOrderThenTitle) : [];
      return { ...section, data: { ...section.data, items } };
    });
