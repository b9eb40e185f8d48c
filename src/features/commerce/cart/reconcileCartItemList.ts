import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import type { CartDetails, CartItemRef, SpaCartItem } from "#state/types/cart";
import { getCartExcursions } from "./cartTotals";

const { DINING, EXCURSION, SPA } = SCHEDULE_ITEM_TYPES;

/**
 * Updates the item list to match the latest cart from the server, which may have changed on another device. Items that
 * were already in the list keep their data and order.
 */
export function reconcileCartItemList(itemList: CartItemRef[], details: CartDetails): CartItemRef[] {
  const { guestExcursionItems, guestExcursionCutoffItems, guestDiningItems, guestSpaItems } = details;
  // A response without any of these lists has no information about the items, so keep the current list.
  if (!guestExcursionItems && !guestExcursionCutoffItems && !guestDiningItems && !guestSpaItems) return itemList;

  const toItemRefs = (type: string, items: readonly Pick<SpaCartItem, "cartItemId" | "guestInfo" | "valid">[]) =>
    items.map(({ cartItemId, guestInfo, valid }) => ({ type, id: cartItemId, guestId: Number(guestInfo?.id), valid }));
  const currentItems = [
    ...toItemRefs(EXCURSION, getCartExcursions(details)),
    ...toItemRefs(DINING, guestDiningItems ?? []),
    ...toItemRefs(SPA, guestSpaItems ?? []),
  ];
  const includesId = (items: readonly { id: string }[], id: string) => items.some((item) => item.id === id);
  return [
    ...itemList.filter(({ id }) => includesId(currentItems, id)),
    ...currentItems.filter(({ id }) => !includesId(itemList, id)),
  ];
}
