export interface Availability {
  countForSale?: number | null;
  limitedAvailability?: boolean;
}

/** If more places are left, guests don't see the exact number. */
const MAX_SHOWN_COUNT = 5;

/**
 * Returns the number of places left if there are only a few, "limited" if the server says so, and false if there are
 * enough. The message `availabilityLabel` accepts the first two as `count`.
 */
export function availabilityCount({ countForSale, limitedAvailability }: Availability) {
  const count = Math.max(0, countForSale ?? 0);
  if (count <= MAX_SHOWN_COUNT) return count;
  return limitedAvailability ? "limited" : false;
}
