import { DateTime, Settings } from "luxon";

// Every format of the app is English; the device's language must not show in it.
Settings.defaultLocale = "en-US";

/**
 * Ship times are date-times in UTC whose clock reads the ship's local time. They are never converted to the device's
 * zone. What can't be read gives an invalid date-time.
 */
export const parseIsoUtc = (text?: string | null) => DateTime.fromISO(text ?? "", { zone: "utc" });

export const parseDateUtc = (text?: string | null, format = "yyyyMMdd") =>
  DateTime.fromFormat(text ?? "", format, { zone: "utc" });

/** The day at a time of the ship's clock, "HH:mm". */
export const atClockTime = (day: DateTime, time: string) =>
  parseDateUtc(`${day.toISODate()} ${time}`, "yyyy-MM-dd H:mm");

/** A day in two ports stands twice in an itinerary; here once. */
export function uniqueByDate<Day extends { date: DateTime }>(days: readonly Day[]) {
  const dates = days.map(({ date }) => date.toISODate());
  return days.filter((_, index) => dates.indexOf(dates[index] ?? null) === index);
}

/** At this time leave, for the server, excursions that begin when the guest likes. */
export const AT_YOUR_LEISURE_TIME = "00:07";

/** A date-time, epoch milliseconds as number or text, or an ISO text. */
export function toDateTime(value?: DateTime | number | string | null): DateTime {
  if (DateTime.isDateTime(value)) return value;
  if (typeof value === "string" && value.includes("T")) return parseIsoUtc(value);
  return DateTime.fromMillis(typeof value === "number" ? value : Number.parseInt(value ?? "", 10), { zone: "utc" });
}

export const asDateTime = (value?: DateTime | string | null) =>
  DateTime.isDateTime(value) ? value : parseIsoUtc(value);

/** ["2024", "05", "09"] in the device's zone, [] for a text that is no date. */
export const isoDateParts = (text?: string | null) =>
  DateTime.fromISO(text ?? "")
    .toISODate()
    ?.split("-") ?? [];

/** "Mar 5–12, 2025". Without an end a single day, without both today. */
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
