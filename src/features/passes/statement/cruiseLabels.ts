import { DateTime } from "luxon";
import { parseIsoUtc } from "#core/time";
import type { CruiseBooking } from "#state/types/account";

/** Formats a date, e.g. as "Mar 5, 2024". Returns an empty string if it is invalid. */
function formatMediumDate(text?: string) {
  const date = parseIsoUtc(text);
  return date.isValid ? date.toLocaleString(DateTime.DATE_MED) : "";
}

/** Returns the dates of a cruise, e.g. "Mar 5, 2024 - Mar 12, 2024". */
export const formatCruiseDates = ({ sailDate, disembarkationDate }: CruiseBooking) =>
  [sailDate, disembarkationDate].map(formatMediumDate).filter(Boolean).join(" - ");
