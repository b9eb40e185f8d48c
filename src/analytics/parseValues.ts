import { DateTime } from "luxon";
import { parseIsoUtc, toDateTime } from "#core/time";

/** Parses a date-time, a number of milliseconds, or a string that contains a date. */
export function parseDateTime(value: unknown): DateTime | null {
  if (value === null || value === undefined || value === "") return null;
  if (DateTime.isDateTime(value) || typeof value === "number") {
    const date = toDateTime(value);
    return date.isValid ? date : null;
  }
  const text = `${value}`;
  const isoDate = /\d{4}-\d{2}-\d{2}/.exec(text)?.[0];
  const dates = [
    parseIsoUtc(text),
    parseIsoUtc(isoDate),
    // The browser also parses other formats, e.g. "May 3, 2026".
    DateTime.fromJSDate(new Date(text)).setZone("utc", { keepLocalTime: true }),
  ];
  return dates.find((date) => date.isValid) ?? null;
}

/** Parses a number or a price, e.g. "$1,234.50". */
export function parseNumeric(value: unknown) {
  const number = typeof value === "number" ? value : Number.parseFloat(`${value ?? ""}`.replace(/[^\d.-]/g, ""));
  return Number.isFinite(number) ? number : null;
}

/** Formats a time as "7:30 PM". */
export const formatAnalyticsTime = (time?: DateTime | null) =>
  time?.isValid ? time.toFormat("h:mm a", { locale: "en-US" }) : null;
