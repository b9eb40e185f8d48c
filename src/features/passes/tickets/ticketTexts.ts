import { DateTime } from "luxon";
import { AT_YOUR_LEISURE_TIME, formatTime, parseDateUtc } from "#core/time";

/** "Tue Mar 5, 2024" */
export const formatDateWithWeekday = (date: DateTime) =>
  `${date.toFormat("ccc")} ${date.toLocaleString(DateTime.DATE_MED)}`;

/** The same of "20240305"; a text that is no date stays as it is. */
export function formatTicketDate(text = "") {
  const date = parseDateUtc(text, "yyyyMd");
  return date.isValid ? formatDateWithWeekday(date) : text;
}

/** "8:45 AM" of "0845", nothing at the guest's leisure; a text that is no time stays as it is. */
export function formatTicketTime(text = "") {
  const time = parseDateUtc(text, "HHmm");
  if (time.toFormat("HH:mm") === AT_YOUR_LEISURE_TIME) return "";
  return time.isValid ? formatTime(time) : text;
}
