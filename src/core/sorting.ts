import type { DateTime } from "luxon";
import { toDateTime } from "./time";

interface ComparatorOptions {
  /** Sorts in descending order. */
  reverse?: boolean;
  /** Puts elements whose key isn't a number first instead of last. */
  preNaN?: boolean;
}

/** Returns a comparator that sorts elements by a numeric key. Date-times and dates are compared as timestamps. */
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
