import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import type { CartDetails, CartItemRef } from "#state/types/cart";

const { DINING, EXCURSION, SPA } = SCHEDULE_ITEM_TYPES;

/**
 * The list of the cart's items as the server's cart has them now: the guest may have changed it on another phone. What
 * is known of an item stays, and so does the order.
 */
export function reconcileCartItemList(itemList: CartItemRef[], details: CartDetails): CartItemRef[] {
  const { guestExcursionItems, guestExcursionCutoffItems, guestDiningItems, guestSpaItems } = details;
  const lists = [
    [EXCURSION, guestExcursionItems],
    [EXCURSION, guestExcursionCutoffItems],
    [DINING, guestDiningItems],
    [SPA, guestSpaItems],
  ] as const;
  if (lists.every(([, items]) => !items)) return itemList;

  const currentItems = lists.flatMap(([type, items = []]) =>
    (items ?? []).map(({ cartItemId, guestInfo, valid }) => ({
      type,
      id: cartItemId,
      guestId: Number(guestInfo?.id),
      valid,
    })),
  );
  const includesId = (items: readonly { id: string }[], id: string) => items.some((item) => item.id === id);
  return [
    ...itemList.filter(({ id }) => includesId(currentItems, id)),
    ...currentItems.filter(({ id }) => !includesId(itemList, id)),
  ];
}
