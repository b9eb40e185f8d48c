import type { PartyMember } from "#state/shapes/account";

/** What packages pay of dinners in a restaurant. */
export function diningCredits(party: readonly PartyMember[], venueId?: string | number) {
  const isForVenue = ({ restaurantIds = [] }: { restaurantIds?: (string | number)[] }) =>
    restaurantIds.map(String).includes(String(venueId));
  const credits = party.flatMap((guest) => (guest.ssvPromoCodes ?? []).map((credit) => ({ guest, ...credit })));
  const dinners = credits.filter(({ ssvItemType, amountLeft }) => ssvItemType === "DINING" && amountLeft > 0);
  const usable = new Map(dinners.filter(isForVenue).map(({ guest, promoCode }) => [guest, promoCode]));
  return {
    /** Somebody has a free dinner left, here or elsewhere. */
    hasAny: dinners.length > 0,
    /** Who can use one here, in the party's order, with its code. */
    eligible: [...usable].map(([guest, promoCode]) => ({ guest, promoCode })),
    isVenueExcluded: !credits.some(isForVenue),
  };
}
