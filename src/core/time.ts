import { DateTime, Settings } from "luxon";

// The whole app is in English, so dates must not use the device's language.
Settings.defaultLocale = "en-US";

/**
 * Parses a ship time: the ship's local time, represented as a date-time in UTC. Never convert it to the device's time
 * zone. Returns an invalid date-time if the string can't be parsed.
 */
export const parseIsoUtc = (text?: string | null) => DateTime.fromISO(text ?? "", { zone: "utc" });

export const parseDateUtc = (text?: string | null, format = "yyyyMMdd") =>
  DateTime.fromFormat(text ?? "", format, { zone: "utc" });

/** Combines a day with a time of day in ship time, e.g. "17:30". */
export const atClockTime = (day: DateTime, time: string) =>
  parseDateUtc(`${day.toISODate()} ${time}`, "yyyy-MM-dd H:mm");

/**
 * Keeps only the first entry for each date. An itinerary has two entries for a date if the ship visits two ports that
 * day.
 */
export function uniqueByDate<Day extends { date: DateTime }>(days: readonly Day[]) {
  const dates = days.map(({ date }) => date.toISODate());
  return days.filter((_, index) => dates.indexOf(dates[index] ?? null) === index);
}

/** The server sends this departure time, or none, for excursions that guests can start whenever they like. */
export const AT_YOUR_LEISURE_TIME = "00:07";

/**
 * Converts epoch milliseconds (as a number or string) or an ISO string to a date-time. Returns date-times unchanged.
 */
export function toDateTime(value?: DateTime | number | string | null): DateTime {
  if (DateTime.isDateTime(value)) return value;
  if (typeof value === "string" && value.includes("T")) return parseIsoUtc(value);
  return DateTime.fromMillis(typeof value === "number" ? value : Number.parseInt(value ?? "", 10), { zone: "utc" });
}

export const asDateTime = (value?: DateTime | string | null) =>
  DateTime.isDateTime(value) ? value : parseIsoUtc(value);

/** Splits an ISO date into `["2024", "05", "09"]`, in the device's time zone. Returns `[]` if the date is invalid. */
export const isoDateParts = (text?: string | null) =>
  DateTime.fromISO(text ?? "")
    .toISODate()
    ?.split("-") ?? [];

/** Formats a date range as "Mar 5–12, 2025". Without `to`, formats the single day `from`, which defaults to today. */
export function formatDateRange(
  from: DateTime | string = DateTime.utc(),
  to: DateTime | string | null | undefined = from,
) {
  const [start, end] = [asDateTime(from), asDateTime(to ?? from)].sort((a, b) => a.toMillis() - b.toMillis()) as [
    DateTime,
    DateTime,
  ];
  if (start.hasSame(end, "day")) return start.toFormat("MMM d, yyyy");
  const isSameMonth = start.hasSame(end, "month");
  const startText = start.toFormat(start.year === end.year ? "MMM d" : "MMM d, yyyy");
  return `${startText}–${end.toFormat(isSameMonth ? "d, yyyy" : "MMM d, yyyy")}`;
}

/** Formats a time as "5:30 PM", or as "17:30" with `is24Hour`. */
export const formatTime = (dateTime: DateTime, is24Hour = false) => dateTime.toFormat(is24Hour ? "HH:mm" : "h:mm a");
