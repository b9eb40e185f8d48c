import { createAction } from "@reduxjs/toolkit";
import type { CartDetails, CartItemRef } from "../types/cart";
import type { ConfirmedCart } from "../types/purchases";
import type { ForceOption } from "./ForceOption";

type RedirectTarget = string | { pathname: string; state?: unknown };

/** Actions that send cart requests or store the responses. */
export const cartActions = {
  /** `form` is the name of the form that shows errors. `redirectUrl` is the page to open on success. */
  addItemToCart: createAction(
    "cruise/cart/addItemToCart",
    (data: unknown, form: string, redirectUrl: RedirectTarget) => ({
      payload: { data, form, redirectUrl },
    }),
  ),
  addItemToCartSuccess: createAction<{ itemList?: CartItemRef[] }>("cart/addItemToCartSuccess"),
  getCart: createAction<ForceOption>("cruise/cart/getCart"),
  getCartSuccess: createAction<CartDetails>("cart/getCartSuccess"),
  purchaseCartItems: createAction(
    "cruise/cart/purchaseCartItems",
    (data: { itemIds: string[] }, confirmReturn: { pathname: string; state: ConfirmedCart }, form: string) => ({
      payload: { data, confirmReturn, form },
    }),
  ),
  purchaseCartItemsSuccess: createAction<unknown>("cart/purchaseCartItemsSuccess"),
  removeItemFromCart: createAction<string>("cruise/cart/removeItemFromCart"),
  removeItemFromItemList: createAction<string>("cart/removeItemFromItemList"),
  removeItemFromCartSuccess: createAction<unknown>("cruise/cart/removeItemFromCartSuccess"),
};
