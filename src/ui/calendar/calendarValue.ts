import { type CalendarPeriod, endOfPeriod, startOfPeriod } from "./periods";

/** From the longest to the shortest period. */
export const CALENDAR_VIEWS = ["century", "decade", "year", "month"] as const;
export type CalendarViewName = (typeof CALENDAR_VIEWS)[number];

/** Period that a single tile represents in each view. */
export const TILE_PERIODS: Record<CalendarViewName, CalendarPeriod> = {
  century: "decade",
  decade: "year",
  year: "month",
  month: "day",
};

type CalendarDate = Date | string | number;
export type CalendarValue = CalendarDate | null | (CalendarDate | null)[];

interface DateLimits {
  minDate: Date;
  maxDate: Date;
  period: CalendarPeriod;
}

/**
 * Returns the start (`index` 0) or the end (`index` 1) of the period that a value represents, limited to `minDate` and
 * `maxDate`.
 */
export function getClampedBound(
  value: CalendarValue | undefined,
  index: number,
  { minDate, maxDate, period }: DateLimits,
) {
  const part = Array.isArray(value) ? value[index] : value;
  if (!part) return null;
  const date = new Date(part);
  if (Number.isNaN(date.getTime())) throw new Error(`Invalid date: ${value}`);
  const bound = [startOfPeriod, endOfPeriod][index]?.(period, date);
  if (!bound) throw new Error(`Invalid index value: ${index}`);
  if (bound < minDate) return minDate;
  return bound > maxDate ? maxDate : bound;
}

/** Returns the range between two selected dates, which can be in any order. */
export function toSortedRange(previous: CalendarValue | undefined, next: Date, period: CalendarPeriod): [Date, Date] {
  if (!previous) throw new Error("previousValue is required");
  if (Array.isArray(previous)) throw new Error("previousValue must not be an array");
  const [first, last] = [new Date(previous), next].sort((a, b) => a.getTime() - b.getTime()) as [Date, Date];
  return [startOfPeriod(period, first), endOfPeriod(period, last)];
}
