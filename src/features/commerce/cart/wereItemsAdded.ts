import { parseIsoUtc } from "#core/time";
import type { CartDetails } from "#state/types/cart";
import { type CartEntry, getCartEntries, getCartEntryAmounts } from "./cartTotals";

type Id = string | number;

/**
 * Item in a request to add items to the cart. Excursions and tables are identified by `blockId`, treatments by their id
 * and time.
 */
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

/** Returns how many units of the requested item the cart contains for that guest. */
const countInCart = (cart: CartDetails, requestedItem: RequestedItem) =>
  getCartEntries(cart)
    .filter((entry) => matchesRequestedItem(entry, requestedItem))
    .reduce((count, entry) => count + getCartEntryAmounts(entry).count, 0);

/**
 * Whether all requested items were added to the cart. Compares the quantities with the cart `before` the request, which
 * may already have contained seats at the same table.
 */
export const wereItemsAdded = (cart: CartDetails, before: CartDetails, requestedItems: readonly RequestedItem[]) =>
  requestedItems.every((item) => countInCart(cart, item) > countInCart(before, item));
