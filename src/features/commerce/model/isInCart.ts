import { parseIsoUtc } from "#core/time";
import type { CartDetails } from "#state/shapes/cart";
import { type CartCard, cardAmounts, cartCards } from "./cartSums";

type Id = string | number;

/** What was to be laid into the cart: a departure or a table by its block, a treatment by its time. */
export interface Wish {
  guestId: Id;
  blockId?: Id;
  treatmentId?: Id;
  serviceDate?: string;
}

const isSame = (one?: Id, other?: Id) => one !== undefined && Number(one) === Number(other);

function isIt({ type, item }: CartCard, { guestId, blockId, treatmentId, serviceDate }: Wish) {
  if (!isSame(guestId, item.guestInfo?.id)) return false;
  if (type === "shorex") return isSame(blockId, item.idBlockMgmt);
  if (type === "dining") return isSame(blockId, item.diningBlockId);
  return isSame(treatmentId, item.treatmentId) && +parseIsoUtc(serviceDate) === +parseIsoUtc(item.serviceDate);
}

/** How many of it lie there, for its guest. */
const countIn = (cart: CartDetails, wish: Wish) =>
  cartCards(cart, [])
    .filter((card) => isIt(card, wish))
    .reduce((count, card) => count + cardAmounts(card).count, 0);

/** Whether all of it lies there, beside what was there `before`: who has a seat at a table may add more of them. */
export const isInCart = (cart: CartDetails, before: CartDetails, wishes: readonly Wish[]) =>
  wishes.every((wish) => countIn(cart, wish) > countIn(before, wish));
