import type { OpeningHours } from "#state/types/content";

/** Records without a place of their own stay behind the others, as they came. */
export function compareOpeningHoursRecords(a: OpeningHours, b: OpeningHours) {
  const getSortOrder = ({ data }: OpeningHours) => data.sortOrder || Number.MAX_SAFE_INTEGER;
  return getSortOrder(a) - getSortOrder(b);
}
