import { createReducer } from "@reduxjs/toolkit";
import { cartActions } from "#state/actions/cart";
import { initialState } from "#state/initialState";
import type { Slices } from "#state/Slices";
import { alignItemList } from "./model/alignItemList";

const { addItemToCartSuccess, getCartSuccess, purchaseCartItemsSuccess, removeItemFromItemList } = cartActions;

export const cartReducer = createReducer(initialState.cruise.cart, (builder) =>
  builder
    .addCase(getCartSuccess, ({ itemList }, { payload }) => ({
      details: payload,
      itemList: alignItemList(itemList, payload),
    }))
    .addCase(addItemToCartSuccess, (cart, { payload }) => ({ ...cart, itemList: payload?.itemList ?? cart.itemList }))
    .addCase(purchaseCartItemsSuccess, (cart) => ({ ...cart, itemList: [] }))
    .addCase(removeItemFromItemList, (cart, { payload }) => ({
      ...cart,
      itemList: cart.itemList.filter(({ id }) => id !== payload),
    })),
);

export const reducers = { cruise: { cart: cartReducer } } satisfies Slices;
