import { byBrand } from "#brand/theme/byBrand";
import type { HoursEntry } from "#state/shapes/content";

const COMMON_ORDER = ["dining", "bars", "spa", "shopping", "casino", "services", "medical"];
const VENUE_CATEGORY_ORDER: readonly string[] = byBrand({
  QMR: COMMON_ORDER,
  VRX: ["dining", "services", "activities", "drinks", "shopping"],
  LKQ: COMMON_ORDER,
});

/** Categories that aren't in the order stand behind those that are. */
export function compareVenueCategories(a: string, b: string) {
  const placeOf = (category: string) => VENUE_CATEGORY_ORDER.indexOf(category) + 1 || Number.MAX_SAFE_INTEGER;
  return placeOf(a) - placeOf(b);
}

/** Of one venue: all day, then by the time at which it opens, or closes where only that is known. */
export function compareHoursEntries(a: HoursEntry, b: HoursEntry) {
  const keysOf = ({ open24Hours, startTime = "", endTime }: HoursEntry) =>
    open24Hours ? [""] : [startTime || (endTime ?? ""), startTime, endTime ?? "~"];
  const [first, second] = [keysOf(a).join(" "), keysOf(b).join(" ")];
  return Number(first > second) - Number(first < second);
}
