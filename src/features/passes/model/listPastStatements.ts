import { DateTime } from "luxon";
import type { CruiseBooking } from "#state/shapes/account";

/** Of older voyages the accounts are gone. */
const KEPT_YEARS = 9;

export interface StatementYear {
  year: string;
  cruises: CruiseBooking[];
}

/** The voyages whose accounts are still kept, by the year in which they began, the latest first. */
export function listPastStatements(past: readonly CruiseBooking[], now: DateTime): StatementYear[] {
  const kept = past
    .filter(({ sailDate }) => DateTime.fromISO(sailDate).diff(now, "years").years > -KEPT_YEARS)
    .sort((one, other) => other.sailDate.localeCompare(one.sailDate));
  const years = new Map<string, CruiseBooking[]>();
  for (const cruise of kept) {
    const year = cruise.sailDate.slice(0, 4);
    years.set(year, [...(years.get(year) ?? []), cruise]);
  }
  return Array.from(years, ([year, cruises]) => ({ year, cruises }));
}
