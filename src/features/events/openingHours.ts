import type { OpeningHours } from "#state/types/content";

/** Compares two records by their sort order. Records without a sort order come last. */
export function compareOpeningHoursRecords(a: OpeningHours, b: OpeningHours) {
  const getSortOrder = ({ data }: OpeningHours) => data.sortOrder || Number.MAX_SAFE_INTEGER;
  return getSortOrder(a) - getSortOrder(b);
}
