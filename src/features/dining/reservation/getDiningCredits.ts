import type { PartyMember } from "#state/types/account";

/** Returns the guests who can use a package credit to pay for dinner at this restaurant. */
export function getDiningCredits(party: readonly PartyMember[], venueId?: string | number) {
  // Credits for excursions have no restaurants, so `restaurantIds` may be null.
  const isValidAtVenue = ({ restaurantIds }: { restaurantIds?: (string | number)[] | null }) =>
    !!restaurantIds?.map(String).includes(String(venueId));
  const credits = party.flatMap((guest) => (guest.ssvPromoCodes ?? []).map((credit) => ({ guest, ...credit })));
  const unusedDiningCredits = credits.filter(
    ({ ssvItemType, amountLeft }) => ssvItemType === "DINING" && amountLeft > 0,
  );
  const promoCodeByGuest = new Map(
    unusedDiningCredits.filter(isValidAtVenue).map(({ guest, promoCode }) => [guest, promoCode]),
  );
  return {
    /** Whether any guest has a free dinner left, at this or any other restaurant. */
    hasAny: unusedDiningCredits.length > 0,
    /** Guests who can use a credit at this restaurant, with their promo codes, in the same order as in `party`. */
    eligible: [...promoCodeByGuest].map(([guest, promoCode]) => ({ guest, promoCode })),
    isVenueExcluded: !credits.some(isValidAtVenue),
  };
}

export type DiningCredits = ReturnType<typeof getDiningCredits>;

/** Returns the ids of the first `seatCount` guests who can pay with a credit. */
export const pickCreditGuests = ({ eligible }: DiningCredits, seatCount: number) =>
  eligible.slice(0, seatCount).map(({ guest }) => guest.userID);
