import { byBrand } from "#brand/theme/byBrand";
import type { HoursEntry } from "#state/types/content";

const DEFAULT_CATEGORY_ORDER = ["dining", "bars", "spa", "shopping", "casino", "services", "medical"];
const VENUE_CATEGORY_ORDER: readonly string[] = byBrand({
  QMR: DEFAULT_CATEGORY_ORDER,
  VRX: ["dining", "services", "activities", "drinks", "shopping"],
  LKQ: DEFAULT_CATEGORY_ORDER,
});

/** Compares two categories for sorting by `VENUE_CATEGORY_ORDER`. Unknown categories come last. */
export function compareVenueCategories(a: string, b: string) {
  const getCategoryRank = (category: string) => VENUE_CATEGORY_ORDER.indexOf(category) + 1 || Number.MAX_SAFE_INTEGER;
  return getCategoryRank(a) - getCategoryRank(b);
}

/**
 * Compares two entries of a venue's opening hours for sorting. Entries that are open 24 hours come first. The others
 * are sorted by opening time, or by closing time if the opening time is missing.
 */
export function compareHoursEntries(a: HoursEntry, b: HoursEntry) {
  // "~" comes after all digits, so a missing closing time is sorted last.
  const getSortKey = ({ open24Hours, startTime = "", endTime }: HoursEntry) =>
    open24Hours ? "" : [startTime || (endTime ?? ""), startTime, endTime ?? "~"].join(" ");
  const keyA = getSortKey(a);
  const keyB = getSortKey(b);
  return Number(keyA > keyB) - Number(keyA < keyB);
}
