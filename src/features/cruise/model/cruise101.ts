import type { Cruise101Section, Ordered } from "#state/shapes/home";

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
