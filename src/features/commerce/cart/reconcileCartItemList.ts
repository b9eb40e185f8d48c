import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import type { CartDetails, CartItemRef, SpaCartItem } from "#state/types/cart";
import { getCartExcursions } from "./cartSums";

const { DINING, EXCURSION, SPA } = SCHEDULE_ITEM_TYPES;

/**
 * The list of the cart's items as the server's cart has them now: the guest may have changed it on another phone. What
 * is known of an item stays, and so does the order.
 */
export function reconcileCartItemList(itemList: CartItemRef[], details: CartDetails): CartItemRef[] {
  const { guestExcursionItems, guestExcursionCutoffItems, guestDiningItems, guestSpaItems } = details;
  // A response without any list says nothing about the cart.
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
