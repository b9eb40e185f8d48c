import { sumMoney } from "#core/money";
import { getExcursionPrice } from "#core/prices";
import type { PartyMember } from "#state/types/account";
import type { Cart, CartDetails, CartItemRef } from "#state/types/cart";

/**
 * The guests whose credits pay for covers of a dinner in the cart. What lay there at the sign-in says only how many:
 * then those who can use one there, in the party's order, as the reservation proposes them.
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

/** The credits of a guest's package, less what lies in the cart already. */
export function getRemainingCredits(
  { userID, diningCount = 0, totalShxDollarAmountLeft = 0 }: PartyMember,
  { details, itemList }: Cart,
  party: readonly PartyMember[],
) {
  const isThisGuest = (id: string | number | undefined) => Number(id) === Number(userID);
  const usedDinnerCredits = itemList
    .filter(({ type }) => type === "DINING")
    .flatMap((item) => getGuestsUsingCredits(item, details, party))
    .filter(isThisGuest);
  const savedAmounts = (details.guestExcursionItems ?? [])
    .filter(({ guestInfo }) => isThisGuest(guestInfo?.id))
    .map((item) => getExcursionPrice(item.priceCode, item))
    .flatMap(({ price, finalPrice }) => [price, -finalPrice]);
  return {
    dining: diningCount - usedDinnerCredits.length,
    shorex: Math.max(sumMoney(totalShxDollarAmountLeft, -sumMoney(...savedAmounts)), 0),
  };
}
