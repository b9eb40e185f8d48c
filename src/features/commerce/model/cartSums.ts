import { sumMoney } from "#core/money";
import { dinnerTotal, excursionPrice } from "#core/prices";
import type { PartyMember } from "#state/shapes/account";
import type { CartDetails, DiningCartItem, ExcursionCartItem, SpaCartItem } from "#state/shapes/cart";

export const cartExcursions = ({ guestExcursionItems, guestExcursionCutoffItems }: CartDetails) => [
  ...(guestExcursionItems ?? []),
  ...(guestExcursionCutoffItems ?? []),
];

export interface CartLine {
  kind: "shorex" | "spa" | "dining" | "shorexPromo" | "diningPromo";
  amount: number;
}

/** What the items cost by kind, each with what packages take off it. The sum itself is the server's. */
export function cartLines(details: CartDetails): CartLine[] {
  const { guestDiningItems, guestSpaItems, shxPromosUsed, diningPromosUsed } = details;
  const shorex = sumMoney(
    ...cartExcursions(details).map((item) => excursionPrice(item.guestInfo?.ageCode, item).price),
  );
  const spa = sumMoney(...(guestSpaItems ?? []).map(({ price }) => price));
  const dining = sumMoney(...(guestDiningItems ?? []).map(({ price, quantity = 1 }) => dinnerTotal(price, quantity)));

  const line = (kind: CartLine["kind"], amount: number) => (amount === 0 ? [] : [{ kind, amount }]);
  return [
    ...line("shorex", shorex),
    ...(shxPromosUsed ?? []).flatMap(({ amountOff }) => line("shorexPromo", -Math.min(amountOff, shorex))),
    ...line("spa", spa),
    ...line("dining", dining),
    ...(diningPromosUsed ?? []).flatMap(({ totalPossibleAmountOff }) =>
      line("diningPromo", -Math.min(totalPossibleAmountOff, dining)),
    ),
  ];
}

export type CartCard =
  | { type: "shorex"; item: ExcursionCartItem; hasPromo: boolean }
  | { type: "dining"; item: DiningCartItem; hasPromo: boolean }
  | { type: "spa"; item: SpaCartItem; hasPromo: boolean };

/** Whether the guest of an excursion has dollars of a package left, and the excursion takes them. */
function isExcursionPromoted(item: ExcursionCartItem, party: readonly PartyMember[]) {
  const credits = party.find(({ userID }) => Number(userID) === Number(item.guestInfo?.id))?.ssvPromoCodes ?? [];
  const dollars = credits
    .filter(({ ssvItemType, amountLeft }) => ssvItemType === "SHOREX" && amountLeft > 0)
    .map(({ dollarAmountLeft }) => dollarAmountLeft);
  return sumMoney(...dollars) !== 0 && !!excursionPrice(item.priceCode, item).isPromoted;
}

/** Everything in the cart, in the order in which it is shown. */
export const cartCards = (details: CartDetails, party: readonly PartyMember[]): CartCard[] => [
  ...cartExcursions(details).map((item) => ({
    type: "shorex" as const,
    item,
    hasPromo: isExcursionPromoted(item, party),
  })),
  ...(details.guestDiningItems ?? []).map((item) => ({
    type: "dining" as const,
    item,
    hasPromo: !!item.complimentaryQuantity,
  })),
  ...(details.guestSpaItems ?? []).map((item) => ({ type: "spa" as const, item, hasPromo: false })),
];

/** What one card costs: for each, how many, in all, and what a package has taken off. */
export function cardAmounts({ type, item, hasPromo }: CartCard) {
  if (type === "dining") {
    const { price = 0, quantity = 1, complimentaryQuantity = 0 } = item;
    const amount = dinnerTotal(price, quantity, complimentaryQuantity);
    return { price, count: quantity, amount, discount: dinnerTotal(price, complimentaryQuantity) };
  }
  if (type === "spa") return { price: item.price ?? 0, count: 1, amount: item.price ?? 0, discount: 0 };
  const { price, finalPrice } = excursionPrice(item.priceCode, item);
  const amount = hasPromo ? finalPrice : price;
  return { price, count: 1, amount, discount: sumMoney(price, -amount) };
}
