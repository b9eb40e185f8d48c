import type { DateTime } from "luxon";
import { toDateTime } from "./time";

interface ComparatorOptions {
  /** The greatest key first. */
  reverse?: boolean;
  /** Elements without a number as key come first, not last. */
  preNaN?: boolean;
}

/** Sorts by a number taken from each element; date-times and dates count as their instant. */
export function makeComparator<Element>(
  key: (element: Element) => unknown,
  { reverse, preNaN }: ComparatorOptions = {},
) {
  if (!key) throw new Error("Missing element extraction function");
  if (typeof key !== "function") {
    throw new TypeError(`Expected extractElementFn to be of type "function", instead got ${typeof key}`);
  }
  return (a: Element, b: Element) => {
    const first = Number(key(a));
    const second = Number(key(b));
    const nanOrder = Number(Number.isNaN(first)) - Number(Number.isNaN(second));
    if (nanOrder) return preNaN ? -nanOrder : nanOrder;
    if (Number.isNaN(first)) return 0;
    return reverse ? second - first : first - second;
  };
}

export const compareNumbers = (a: number, b: number) => a - b;

interface TimedItem {
  startTime?: DateTime | string | number;
  time?: DateTime | string | number;
  timeDprt?: DateTime | string | number;
}
export const compareByStartTime = (a: TimedItem, b: TimedItem) =>
  makeComparator<TimedItem>(({ startTime, time, timeDprt }) => toDateTime(startTime ?? time ?? timeDprt))(a, b);
