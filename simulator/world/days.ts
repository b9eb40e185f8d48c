/**
 * Functions for dates and times. Days are ISO dates, e.g. "2026-05-01". Moments are timestamps in milliseconds.
 * Formatted as UTC, they show the ship's local time.
 */

const DAY_MS = 86_400_000;

export const toIsoDay = (moment: number) => new Date(moment).toISOString().slice(0, 10);

export const startOfDay = (day: string) => Date.parse(`${day}T00:00:00Z`);

export const addDays = (day: string, days: number) => toIsoDay(startOfDay(day) + days * DAY_MS);

export const daysBetween = (from: string, to: string) => Math.round((startOfDay(to) - startOfDay(from)) / DAY_MS);

export const getEarlierDay = (day: string, other: string) => (day.localeCompare(other) < 0 ? day : other);

export const getLaterDay = (day: string, other: string) => (day.localeCompare(other) < 0 ? other : day);

/** Converts "2026-05-01" to "20260501". */
export const toCompactDay = (day: string) => day.replaceAll("-", "");

/** Converts "20260501" to "2026-05-01". */
export const fromCompactDay = (text: string) => text.replace(/^(\d{4})(\d{2})(\d{2}).*$/, "$1-$2-$3");

/**
 * Returns the moment for a local time such as "2026-05-01T18:30:00". Ignores a time zone in the string. Returns NaN if
 * the string is invalid.
 */
export const parseWallClock = (text: string) => {
  const [, day, time = "00:00"] =
    /^(\d{4}-\d\d-\d\d)(?:T(\d\d:\d\d(?::\d\d(?:\.\d{1,3})?)?))?(?:Z|[+-]\d\d:\d\d)?$/.exec(text) ?? [];
  return Date.parse(`${day}T${time}Z`);
};

/** Converts a moment to a string, e.g. "2026-05-01T18:30:00". */
export const toWallClock = (moment: number) => new Date(moment).toISOString().slice(0, 19);

/** Converts a time such as "18:30" to minutes since midnight. */
export const toMinutesOfDay = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

export const toClockTime = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, "0")).join(":");

/** Joins a day and a time in the format that most services use, e.g. "2026-05-01T18:30:00". */
export const toDateTime = (day: string, time: string) => `${day}T${time}:00`;

export const isIsoDay = (text: unknown): text is string =>
  typeof text === "string" &&
  /^\d{4}-\d{2}-\d{2}$/.test(text) &&
  toIsoDay(Date.parse(`${text}T00:00:00Z`) || 0) === text;
