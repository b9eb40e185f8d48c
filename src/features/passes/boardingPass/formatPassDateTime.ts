import { DateTime } from "luxon";
import { formatTime, toDateTime } from "#core/time";

/**
 * Returns a function that formats a date-time in ship time as `[date, time]`. Both are empty if the value is invalid.
 * With `upperCase`, the date looks like "05 MAY 2026".
 */
export const formatPassDateTime =
  (upperCase = false) =>
  (value?: string | number): [date: string, time: string] => {
    const dateTime = toDateTime(value);
    if (!dateTime.isValid) return ["", ""];
    const date = upperCase
      ? dateTime.toFormat("dd MMM yyyy").toUpperCase()
      : dateTime.toLocaleString(DateTime.DATE_MED);
    return [date, formatTime(dateTime)];
  };
