import type { PartyMember } from "#state/types/account";

/** What packages pay of dinners in a restaurant. */
export function getDiningCredits(party: readonly PartyMember[], venueId?: string | number) {
  const isValidAtVenue = ({ restaurantIds = [] }: { restaurantIds?: (string | number)[] }) =>
    restaurantIds.map(String).includes(String(venueId));
  const credits = party.flatMap((guest) => (guest.ssvPromoCodes ?? []).map((credit) => ({ guest, ...credit })));
  const unusedDiningCredits = credits.filter(
    ({ ssvItemType, amountLeft }) => ssvItemType === "DINING" && amountLeft > 0,
  );
  const promoCodeByGuest = new Map(
    unusedDiningCredits.filter(isValidAtVenue).map(({ guest, promoCode }) => [guest, promoCode]),
  );
  return {
    /** Somebody has a free dinner left, here or elsewhere. */
    hasAny: unusedDiningCredits.length > 0,
    /** Who can use one here, in the party's order, with its code. */
    eligible: [...promoCodeByGuest].map(([guest, promoCode]) => ({ guest, promoCode })),
    isVenueExcluded: !credits.some(isValidAtVenue),
  };
}

export type DiningCredits = ReturnType<typeof getDiningCredits>;

/** Returns the ids of the guests whose credits pay for the first `seatCount` dinners. */
export const pickCreditGuests = ({ eligible }: DiningCredits, seatCount: number) =>
  eligible.slice(0, seatCount).map(({ guest }) => guest.userID);
