import { toFiniteNumber } from "./numbers";

/**
 * Converts an amount to cents, rounding half cents up. `amount * 100` can be slightly too low, e.g. 16195.499999999998,
 * so it is first rounded to 4 decimals.
 */
const toCents = (amount: number) => Math.round(Number((amount * 100).toFixed(4)));

/** Adds amounts in cents so that the sum of 0.1 and 0.2 is exactly 0.3. A missing amount counts as 0. */
export const sumMoney = (...amounts: (number | null | undefined)[]) =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount ?? 0), 0) / 100;

export const multiplyMoney = (amount: number | null | undefined, count: number) => (toCents(amount ?? 0) * count) / 100;

/** Formats a price as "$219.00". */
export const formatPrice = (price: number, currency = "USD") =>
  price.toLocaleString("en-US", { style: "currency", currency });

/** Formats an amount with two decimals. A negative amount is put in parentheses: "($12.50)". */
export function formatAmount(amount: unknown, symbol = "") {
  const number = toFiniteNumber(amount);
  const text = symbol + Math.abs(number).toFixed(2);
  return number < 0 ? `(${text})` : text;
}

interface Credit {
  currency?: string;
  unusedAmount?: unknown;
  flatRate?: unknown;
}
/** Returns the total per currency, e.g. `[["usd", 120], ["aud", 40]]`, in order of first appearance. */
export function sumByCurrency(...lists: readonly Credit[][]): [string | undefined, number][] {
  const totals = new Map<string | undefined, number>();
  for (const { currency, unusedAmount, flatRate } of lists.flat()) {
    const amount = toFiniteNumber(unusedAmount) || toFiniteNumber(flatRate);
    totals.set(currency, sumMoney(totals.get(currency), amount));
  }
  return totals.size ? [...totals] : [["usd", 0]];
}
