import { DateTime } from "luxon";
import { parseIsoUtc } from "#core/time";
import type { CruiseBooking } from "#state/types/account";

/** "Mar 5, 2024", nothing for what is no date. */
function formatMediumDate(text?: string) {
  const date = parseIsoUtc(text);
  return date.isValid ? date.toLocaleString(DateTime.DATE_MED) : "";
}

/** "Mar 5, 2024 - Mar 12, 2024" */
export const formatCruiseDates = ({ sailDate, disembarkationDate }: CruiseBooking) =>
  [sailDate, disembarkationDate].map(formatMediumDate).filter(Boolean).join(" - ");
