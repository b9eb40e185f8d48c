/** A span of the calendar, in the device's zone. Centuries and decades begin with the year that ends in 1. */
export type Period = "century" | "decade" | "year" | "month" | "day";

type Moment = Date | number | string;

const YEARS: Partial<Record<Period, number>> = { century: 100, decade: 10, year: 1 };

/** A year may be given by its number alone. */
function yearOf(value: Moment) {
  if (value instanceof Date) return value.getFullYear();
  const year = Number.parseInt(String(value), 10);
  if (Number.isNaN(year)) throw new Error(`Failed to get year from date: ${value}.`);
  return year;
}

function monthOf(value: Moment) {
  if (!(value instanceof Date)) throw new Error(`Failed to get month from date: ${value}.`);
  return value.getMonth();
}

/** `new Date(99, 0)` would be in 1999. */
export function makeDate(year: number, month = 0, day = 1) {
  const date = new Date(2000, 0, 1);
  date.setFullYear(year, month, day);
  return date;
}

/** The beginning of the period with the date in it, or of one some periods later. */
export function startOf(period: Period, value: Moment, later = 0) {
  const length = YEARS[period];
  if (length) {
    const year = yearOf(value);
    const first = length === 1 ? year : year - ((((year - 1) % length) + length) % length);
    return makeDate(first + later * length);
  }
  if (period === "month") return makeDate(yearOf(value), monthOf(value) + later);
  if (period !== "day") throw new Error(`Invalid rangeType: ${period}`);
  return makeDate(yearOf(value), monthOf(value), (value as Date).getDate() + later);
}

/** The last millisecond of it. */
export const endOf = (period: Period, value: Moment) => new Date(startOf(period, value, 1).getTime() - 1);
