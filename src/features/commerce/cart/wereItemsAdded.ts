import { parseIsoUtc } from "#core/time";
import type { CartDetails } from "#state/types/cart";
import { type CartEntry, getCartEntries, getCartEntryAmounts } from "./cartSums";

type Id = string | number;

/** What was to be laid into the cart: a departure or a table by its block, a treatment by its time. */
export interface RequestedItem {
  guestId: Id;
  blockId?: Id;
  treatmentId?: Id;
  serviceDate?: string;
}

const isSameId = (one?: Id, other?: Id) => one !== undefined && Number(one) === Number(other);

function matchesRequestedItem(
  { type, item }: CartEntry,
  { guestId, blockId, treatmentId, serviceDate }: RequestedItem,
) {
  if (!isSameId(guestId, item.guestInfo?.id)) return false;
  if (type === "shorex") return isSameId(blockId, item.idBlockMgmt);
  if (type === "dining") return isSameId(blockId, item.diningBlockId);
  return isSameId(treatmentId, item.treatmentId) && +parseIsoUtc(serviceDate) === +parseIsoUtc(item.serviceDate);
}

/** How many of it lie there, for its guest. */
const countInCart = (cart: CartDetails, wish: RequestedItem) =>
  getCartEntries(cart)
    .filter((card) => matchesRequestedItem(card, wish))
    .reduce((count, card) => count + getCartEntryAmounts(card).count, 0);

/** Whether all of it lies there, beside what was there `before`: who has a seat at a table may add more of them. */
export const wereItemsAdded = (cart: CartDetails, before: CartDetails, wishes: readonly RequestedItem[]) =>
  wishes.every((wish) => countInCart(cart, wish) > countInCart(before, wish));
