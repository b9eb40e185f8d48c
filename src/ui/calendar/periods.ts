/** Period of the calendar, in the device's time zone. Centuries and decades start in a year that ends in 1. */
export type CalendarPeriod = "century" | "decade" | "year" | "month" | "day";

type DateInput = Date | number | string;

const YEARS: Partial<Record<CalendarPeriod, number>> = { century: 100, decade: 10, year: 1 };

/** Returns the year of a date. Also accepts the year itself, as a number or string. */
function toYear(value: DateInput) {
  if (value instanceof Date) return value.getFullYear();
  const year = Number.parseInt(String(value), 10);
  if (Number.isNaN(year)) throw new Error(`Failed to get year from date: ${value}.`);
  return year;
}

function toMonth(value: DateInput) {
  if (!(value instanceof Date)) throw new Error(`Failed to get month from date: ${value}.`);
  return value.getMonth();
}

/** Creates a date in any year. `new Date(99, 0)` would be in 1999 instead of the year 99. */
export function makeDate(year: number, month = 0, day = 1) {
  const date = new Date(2000, 0, 1);
  date.setFullYear(year, month, day);
  return date;
}

/** Returns the start of the period that contains the date. `offset` moves it by this number of periods. */
export function startOfPeriod(period: CalendarPeriod, value: DateInput, offset = 0) {
  const length = YEARS[period];
  if (length) {
    const year = toYear(value);
    // In JavaScript, the remainder of a negative number is negative, so add `length` for years before year 1.
    const yearsSinceStart = (((year - 1) % length) + length) % length;
    return makeDate(year - yearsSinceStart + offset * length);
  }
  if (period === "month") return makeDate(toYear(value), toMonth(value) + offset);
  if (period !== "day") throw new Error(`Invalid rangeType: ${period}`);
  return makeDate(toYear(value), toMonth(value), (value as Date).getDate() + offset);
}

/** Returns the last millisecond of the period that contains the date. */
export const endOfPeriod = (period: CalendarPeriod, value: DateInput) =>
  new Date(startOfPeriod(period, value, 1).getTime() - 1);
