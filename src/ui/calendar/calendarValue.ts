import { endOf, type Period, startOf } from "./periods";

/** From the widest to the closest. */
export const VIEWS = ["century", "decade", "year", "month"] as const;
export type View = (typeof VIEWS)[number];

/** What the tiles of a view stand for. */
export const TILE_PERIODS: Record<View, Period> = { century: "decade", decade: "year", year: "month", month: "day" };

type CalendarDate = Date | string | number;
export type CalendarValue = CalendarDate | null | (CalendarDate | null)[];

interface Span {
  minDate: Date;
  maxDate: Date;
  period: Period;
}

/** The beginning (0) or the end (1) of a value: of the period that it stands for, and within what can be chosen. */
export function boundOf(value: CalendarValue | undefined, index: number, { minDate, maxDate, period }: Span) {
  const part = Array.isArray(value) ? value[index] : value;
  if (!part) return null;
  const date = new Date(part);
  if (Number.isNaN(date.getTime())) throw new Error(`Invalid date: ${value}`);
  const bound = [startOf, endOf][index]?.(period, date);
  if (!bound) throw new Error(`Invalid index value: ${index}`);
  if (bound < minDate) return minDate;
  return bound > maxDate ? maxDate : bound;
}

/** The span between two taps, in whichever order they came. */
export function rangeOf(previous: CalendarValue | undefined, next: Date, period: Period): [Date, Date] {
  if (!previous) throw new Error("previousValue is required");
  if (Array.isArray(previous)) throw new Error("previousValue must not be an array");
  const [first, last] = [new Date(previous), next].sort((a, b) => a.getTime() - b.getTime()) as [Date, Date];
  return [startOf(period, first), endOf(period, last)];
}
