export interface Availability {
  countForSale?: number | null;
  limitedAvailability?: boolean;
}

/**
 * Returns the value of `count` for the message `availabilityLabel`: a number up to 5, or "limited". Returns false
 * if enough places are left.
 */
export function availabilityCount({ countForSale, limitedAvailability }: Availability) {
  const count = Math.max(0, countForSale ?? 0);
  if (count <= 5) return count;
  return limitedAvailability ? "limited" : false;
}
