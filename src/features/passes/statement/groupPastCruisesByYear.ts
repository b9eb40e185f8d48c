import { DateTime } from "luxon";
import type { CruiseBooking } from "#state/types/account";

/** Statements of older voyages are no longer available. */
const STATEMENT_RETENTION_YEARS = 9;

export interface StatementYear {
  year: string;
  cruises: CruiseBooking[];
}

/** Groups the voyages by the year of their sail date, latest first. Leaves out those without a statement. */
export function groupPastCruisesByYear(past: readonly CruiseBooking[], now: DateTime): StatementYear[] {
  const keptCruises = past
    .filter(({ sailDate }) => DateTime.fromISO(sailDate).diff(now, "years").years > -STATEMENT_RETENTION_YEARS)
    .sort((one, other) => other.sailDate.localeCompare(one.sailDate));
  const cruisesByYear = new Map<string, CruiseBooking[]>();
  for (const cruise of keptCruises) {
    const year = cruise.sailDate.slice(0, 4);
    cruisesByYear.set(year, [...(cruisesByYear.get(year) ?? []), cruise]);
  }
  return Array.from(cruisesByYear, ([year, cruises]) => ({ year, cruises }));
}
