import { toFiniteNumber } from "./numbers";

/** Half a cent counts as a whole one, also where the machine writes 16195.499999999998 for it. */
const toCents = (amount: number) => Math.round(Number((amount * 100).toFixed(4)));

/** Counted in cents: 0.1 and 0.2 make 0.3. What is missing counts for nothing. */
export const sumMoney = (...amounts: (number | null | undefined)[]) =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount ?? 0), 0) / 100;

export const multiplyMoney = (amount: number | null | undefined, count: number) => (toCents(amount ?? 0) * count) / 100;

/** $219.00 */
export const formatPrice = (price: number, currency = "USD") =>
  price.toLocaleString("en-US", { style: "currency", currency });

/** "($12.50)" for what is owed. */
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
/** [["usd", 120], ["aud", 40]], in the order in which the currencies come up. */
export function sumByCurrency(...lists: readonly Credit[][]): [string | undefined, number][] {
  const sums = new Map<string | undefined, number>();
  for (const { currency, unusedAmount, flatRate } of lists.flat()) {
    const amount = toFiniteNumber(unusedAmount) || toFiniteNumber(flatRate);
    sums.set(currency, sumMoney(sums.get(currency), amount));
  }
  return sums.size ? [...sums] : [["usd", 0]];
}
