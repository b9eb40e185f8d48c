import { DateTime } from "luxon";
import { formatTime, toDateTime } from "#core/time";

/** [date, time] of the ship's clock, empty for what isn't known. */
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
