/** Half a cent counts as a whole one, also where the machine writes 16195.499999999998 for it. */
const toCents = (amount: number) => Math.round(Number((amount * 100).toFixed(4)));

/** Counted in cents: 0.1 and 0.2 make 0.3. What is missing counts for nothing. */
export const sumMoney = (...amounts: (number | null | undefined)[]) =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount ?? 0), 0) / 100;

export const multiplyMoney = (amount: number | null | undefined, count: number) => (toCents(amount ?? 0) * count) / 100;
