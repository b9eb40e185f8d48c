/** Some treatments have words in the place of a price. */
export function parsePrice(price?: string) {
  const number = price?.trim() ? Number(price) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}
