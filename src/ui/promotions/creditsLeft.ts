import { sumMoney } from "#core/money";
import { excursionPrice } from "#core/prices";
import type { PartyMember } from "#state/shapes/account";
import type { Cart, CartDetails, CartItemRef } from "#state/shapes/cart";

/**
 * The guests whose credits pay for covers of a dinner in the cart. What lay there at the sign-in says only how many:
 * then those who can use one there, in the party's order, as the reservation proposes them.
 */
function creditedGuests({ id, promos }: CartItemRef, { guestDiningItems }: CartDetails, party: readonly PartyMember[]) {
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
export function creditsLeft(
  { userID, diningCount = 0, totalShxDollarAmountLeft = 0 }: PartyMember,
  { details, itemList }: Cart,
  party: readonly PartyMember[],
) {
  const isOwn = (id: string | number | undefined) => Number(id) === Number(userID);
  const dinners = itemList
    .filter(({ type }) => type === "DINING")
    .flatMap((item) => creditedGuests(item, details, party))
    .filter(isOwn);
  const saved = (details.guestExcursionItems ?? [])
    .filter(({ guestInfo }) => isOwn(guestInfo?.id))
    .map((item) => excursionPrice(item.priceCode, item))
    .flatMap(({ price, finalPrice }) => [price, -finalPrice]);
  return {
    dining: diningCount - dinners.length,
    shorex: Math.max(sumMoney(totalShxDollarAmountLeft, -sumMoney(...saved)), 0),
  };
}
