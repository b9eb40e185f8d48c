/** Returns the price as a number, or undefined if it is a string like "See the menu". */
export function parsePrice(price?: string) {
  const number = price?.trim() ? Number(price) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}
