import { sumMoney } from "./money";

export const clamp = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/** 0 for what is no number. */
export function toFiniteNumber(value: unknown) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** From one range to another; goes on beyond their ends. */
export const linearMap = (from: number, to: number) => (outputFrom: number, outputTo: number) => (value: number) =>
  outputFrom + ((outputTo - outputFrom) * (value - from)) / (to - from);

export const clampedMap =
  (mapper: ReturnType<typeof linearMap>) => (outputFrom: number, outputTo: number) => (value: number) =>
    clamp(Math.min(outputFrom, outputTo), mapper(outputFrom, outputTo)(value), Math.max(outputFrom, outputTo));

const whileScrolling = clampedMap(linearMap(0, 50));
/** A header's picture darkens and blurs while the page scrolls its first 50 pixels. */
export const scrollDimFilter = (offset: number) => `brightness(${1 - whileScrolling(0, 0.33)(offset)})`;
export const scrollBlurFilter = (offset: number) => `blur(${whileScrolling(0, 2)(offset)}px)`;

/** $219.00 */
export const formatPrice = (price: number, currency = "USD") =>
  price.toLocaleString("en-US", { style: "currency", currency });

/** The test is a value or a function. */
export const countMatches = <Element>(list: readonly Element[], test: Element | ((element: Element) => boolean)) =>
  list.filter((element) => (test instanceof Function ? test(element) : element === test)).length;

interface Credit {
  currency?: string;
  unusedAmount?: unknown;
  flatRate?: unknown;
}
/** [["usd", 120], ["aud", 40]], in the order in which the currencies come up. */
export function sumByCurrency(...lists: readonly Credit[][]): [string | undefined, number][] {
  const sums = new Map<string | undefined, number>();
  for (const { currency, unusedAmount, flatRate } of lists.flat()) {
    const amount = toFiniteNumber(unusedAmount) || toFiniteNumber(flatRate);
    sums.set(currency, sumMoney(sums.get(currency), amount));
  }
  return sums.size ? [...sums] : [["usd", 0]];
}

/** "($12.50)" for what is owed. */
export function formatAmount(amount: unknown, symbol = "") {
  const number = toFiniteNumber(amount);
  const text = symbol + Math.abs(number).toFixed(2);
  return number < 0 ? `(${text})` : text;
}
