import type { OpeningHours } from "#state/shapes/content";

/** Records without a place of their own stay behind the others, as they came. */
export function compareOpeningHoursRecords(a: OpeningHours, b: OpeningHours) {
  const placeOf = ({ data }: OpeningHours) => data.sortOrder || Number.MAX_SAFE_INTEGER;
  return placeOf(a) - placeOf(b);
}
