/** Returns the price as a number. Some treatments have a text instead of a price, for which it returns undefined. */
export function parsePrice(price?: string) {
  const number = price?.trim() ? Number(price) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}
