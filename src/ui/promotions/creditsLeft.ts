import { sumMoney } from "#core/money";
import { ageCategory } from "#core/text";
import type { PartyMember } from "#state/shapes/account";
import type { CartItemRef, ExcursionCartItem } from "#state/shapes/cart";

/** What a package saves on an excursion in the cart. */
function savingOn(item: ExcursionCartItem) {
  const { adultPrice, adultPromoPrice, adultPromoPriceAvailable } = item;
  const { childPrice, childPromoPrice, childPromoPriceAvailable } = item;
  if (ageCategory(item.priceCode) === "A")
    return adultPromoPriceAvailable ? sumMoney(adultPrice, -(adultPromoPrice ?? 0)) : 0;
  return childPromoPriceAvailable ? sumMoney(childPrice, -(childPromoPrice ?? 0)) : 0;
}

/** The credits of a guest's package, less what lies in the cart already. */
export function creditsLeft(
  { userID, diningCount = 0, totalShxDollarAmountLeft = 0 }: PartyMember,
  itemList: readonly CartItemRef[],
  excursions: readonly ExcursionCartItem[] = [],
) {
  const isOwn = (id: string | number | undefined) => Number(id) === Number(userID);
  const dinners = itemList
    .filter(({ type }) => type === "DINING")
    .flatMap(({ promos = [] }) => promos)
    .filter(({ guestId }) => isOwn(guestId));
  const saved = excursions.filter(({ guestInfo }) => isOwn(guestInfo?.id)).map(savingOn);
  return {
    dining: diningCount - dinners.length,
    shorex: Math.max(sumMoney(totalShxDollarAmountLeft, -sumMoney(...saved)), 0),
  };
}
