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

/** Counts how often the cart contains an item for its guest. */
const countInCart = (cart: CartDetails, requestedItem: RequestedItem) =>
  getCartEntries(cart)
    .filter((entry) => matchesRequestedItem(entry, requestedItem))
    .reduce((count, entry) => count + getCartEntryAmounts(entry).count, 0);

/** Whether all items were added to the cart. A guest may add seats at a table that the cart contained `before`. */
export const wereItemsAdded = (cart: CartDetails, before: CartDetails, requestedItems: readonly RequestedItem[]) =>
  requestedItems.every((item) => countInCart(cart, item) > countInCart(before, item));
