export interface Availability {
  countForSale?: number | null;
  limitedAvailability?: boolean;
}

/** How many places are left, as `availabilityLabel` says it; false when there is nothing to say. */
export function availabilityCount({ countForSale, limitedAvailability }: Availability) {
  const count = Math.max(0, countForSale ?? 0);
  if (count <= 5) return count;
  return limitedAvailability ? "limited" : false;
}
