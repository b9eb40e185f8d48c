/**
 * Returns the price as a number. For some treatments, the price is a text like "See the menu", for which it returns
 * undefined.
 */
export function parsePrice(price?: string) {
  const number = price?.trim() ? Number(price) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}
