import { sumMoney } from "#core/money";
import { getExcursionPrice } from "#core/prices";
import type { PartyMember } from "#state/types/account";
import type { Cart, CartDetails, CartItemRef } from "#state/types/cart";

/**
 * Returns the IDs of the guests who use a credit for a dinner in the cart. After the user signs in again, the cart has
 * only the number of used credits. In that case, returns the first guests whose credits are valid in the restaurant,
 * because the reservation form suggests guests in the same order.
 */
function getGuestsUsingCredits(
  { id, promos }: CartItemRef,
  { guestDiningItems }: CartDetails,
  party: readonly PartyMember[],
) {
  if (promos) return promos.map(({ guestId }) => String(guestId));
  const dinner = guestDiningItems?.find(({ cartItemId }) => cartItemId === id);
  return party
    .filter(({ ssvPromoCodes }) =>
      ssvPromoCodes?.some(({ restaurantIds }) => restaurantIds?.map(String).includes(String(dinner?.restaurantId))),
    )
    .slice(0, dinner?.complimentaryQuantity ?? 0)
    .map(({ userID }) => userID);
}

/** Returns a guest's credits for dining and excursions, minus those that the cart already uses. */
export function getRemainingCredits(
  { userID, diningCount = 0, totalShxDollarAmountLeft = 0 }: PartyMember,
  { details, itemList }: Cart,
  party: readonly PartyMember[],
) {
  const isThisGuest = (id: string | number | undefined) => Number(id) === Number(userID);
  const usedDinnerCreditCount = itemList
    .filter(({ type }) => type === "DINING")
    .flatMap((item) => getGuestsUsingCredits(item, details, party))
    .filter(isThisGuest).length;
  // Credit reduces an excursion's price, so the difference between the two prices is the credit used.
  const usedExcursionCredits = (details.guestExcursionItems ?? [])
    .filter(({ guestInfo }) => isThisGuest(guestInfo?.id))
    .map((item) => getExcursionPrice(item.priceCode, item))
    .map(({ price, finalPrice }) => sumMoney(price, -finalPrice));
  return {
    // The guest can put more dinners with the same credit into the cart. The server decides which of them are free.
    dining: Math.max(diningCount - usedDinnerCreditCount, 0),
    shorex: Math.max(sumMoney(totalShxDollarAmountLeft, -sumMoney(...usedExcursionCredits)), 0),
  };
}
