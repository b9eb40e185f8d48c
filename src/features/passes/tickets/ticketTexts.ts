import { DateTime } from "luxon";
import { AT_YOUR_LEISURE_TIME, formatTime, parseDateUtc } from "#core/time";

/** Formats a date, e.g. as "Tue Mar 5, 2024". */
export const formatDateWithWeekday = (date: DateTime) =>
  `${date.toFormat("ccc")} ${date.toLocaleString(DateTime.DATE_MED)}`;

/** Formats a date such as "20240305" as "Tue Mar 5, 2024". Returns an invalid date unchanged. */
export function formatTicketDate(text = "") {
  const date = parseDateUtc(text, "yyyyMd");
  return date.isValid ? formatDateWithWeekday(date) : text;
}

/**
 * Formats a time such as "0845" as "8:45 AM". Returns an empty string if the excursion has no fixed time, and an
 * invalid time unchanged.
 */
export function formatTicketTime(text = "") {
  const time = parseDateUtc(text, "HHmm");
  if (time.toFormat("HH:mm") === AT_YOUR_LEISURE_TIME) return "";
  return time.isValid ? formatTime(time) : text;
}
