import { sumMoney } from "#core/money";
import { getDinnerTotal, getExcursionPrice } from "#core/prices";
import type { PartyMember } from "#state/types/account";
import type { CartDetails, DiningCartItem, ExcursionCartItem, SpaCartItem } from "#state/types/cart";

export const getCartExcursions = ({ guestExcursionItems, guestExcursionCutoffItems }: CartDetails) => [
  ...(guestExcursionItems ?? []),
  ...(guestExcursionCutoffItems ?? []),
];

export interface CartSubtotal {
  kind: "shorex" | "spa" | "dining" | "shorexPromo" | "diningPromo";
  amount: number;
}

/**
 * Returns the cart's subtotals by kind of item, with package discounts as negative amounts. The total isn't calculated
 * here, because it comes from the server.
 */
export function getCartSubtotals(details: CartDetails): CartSubtotal[] {
  const { guestDiningItems, guestSpaItems, shxPromosUsed, diningPromosUsed } = details;
  const shorex = sumMoney(
    ...getCartExcursions(details).map((item) => getExcursionPrice(item.guestInfo?.ageCode, item).price),
  );
  const spa = sumMoney(...(guestSpaItems ?? []).map(({ price }) => price));
  const dining = sumMoney(
    ...(guestDiningItems ?? []).map(({ price, quantity = 1 }) => getDinnerTotal(price, quantity)),
  );

  const toSubtotals = (kind: CartSubtotal["kind"], amount: number) => (amount === 0 ? [] : [{ kind, amount }]);
  return [
    ...toSubtotals("shorex", shorex),
    ...(shxPromosUsed ?? []).flatMap(({ amountOff }) => toSubtotals("shorexPromo", -Math.min(amountOff, shorex))),
    ...toSubtotals("spa", spa),
    ...toSubtotals("dining", dining),
    ...(diningPromosUsed ?? []).flatMap(({ totalPossibleAmountOff }) =>
      toSubtotals("diningPromo", -Math.min(totalPossibleAmountOff, dining)),
    ),
  ];
}

/** Cart item of any kind. `hasPromo` is true if credits from the guest's package pay for all or part of it. */
export type CartEntry =
  | { type: "shorex"; item: ExcursionCartItem; hasPromo: boolean }
  | { type: "dining"; item: DiningCartItem; hasPromo: boolean }
  | { type: "spa"; item: SpaCartItem; hasPromo: boolean };

/**
 * Whether a package credit pays for part of the excursion. The guest must have credit left, and the excursion must
 * accept it.
 */
function hasExcursionPromo(item: ExcursionCartItem, party: readonly PartyMember[]) {
  const credits = party.find(({ userID }) => Number(userID) === Number(item.guestInfo?.id))?.ssvPromoCodes ?? [];
  const dollars = credits
    .filter(({ ssvItemType, amountLeft }) => ssvItemType === "SHOREX" && amountLeft > 0)
    .map(({ dollarAmountLeft }) => dollarAmountLeft);
  return sumMoney(...dollars) !== 0 && !!getExcursionPrice(item.priceCode, item).isPromoted;
}

/** Returns all cart items in display order. `party` is only needed for `hasPromo`. */
export const getCartEntries = (details: CartDetails, party: readonly PartyMember[] = []): CartEntry[] => [
  ...getCartExcursions(details).map((item) => ({
    type: "shorex" as const,
    item,
    hasPromo: hasExcursionPromo(item, party),
  })),
  ...(details.guestDiningItems ?? []).map((item) => ({
    type: "dining" as const,
    item,
    hasPromo: !!item.complimentaryQuantity,
  })),
  ...(details.guestSpaItems ?? []).map((item) => ({ type: "spa" as const, item, hasPromo: false })),
];

/** Returns an item's price per unit, the number of units, the amount to pay, and the package discount. */
export function getCartEntryAmounts({ type, item, hasPromo }: CartEntry) {
  if (type === "dining") {
    const { price = 0, quantity = 1, complimentaryQuantity = 0 } = item;
    const amount = getDinnerTotal(price, quantity, complimentaryQuantity);
    return { price, count: quantity, amount, discount: getDinnerTotal(price, complimentaryQuantity) };
  }
  if (type === "spa") return { price: item.price ?? 0, count: 1, amount: item.price ?? 0, discount: 0 };
  const { price, finalPrice } = getExcursionPrice(item.priceCode, item);
  const amount = hasPromo ? finalPrice : price;
  return { price, count: 1, amount, discount: sumMoney(price, -amount) };
}
