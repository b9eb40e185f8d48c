export interface Availability {
  countForSale?: number | null;
  limitedAvailability?: boolean;
}

/** If more spaces are left, guests don't see the exact number. */
const MAX_SHOWN_COUNT = 5;

/**
 * Returns the number of spaces left if there are only a few, "limited" if the server says so, and false if there are
 * enough. The number and "limited" are valid values for `count` in the message `availabilityLabel`.
 */
export function availabilityCount({ countForSale, limitedAvailability }: Availability) {
  const count = Math.max(0, countForSale ?? 0);
  if (count <= MAX_SHOWN_COUNT) return count;
  return limitedAvailability ? "limited" : false;
}

/** Returns the number of spaces left on all departures. Overbooked departures have a negative count, so ignore them. */
export const countSpacesLeft = (departures: readonly Availability[]) =>
  departures.reduce((sum, { countForSale }) => sum + Math.max(0, countForSale ?? 0), 0);
