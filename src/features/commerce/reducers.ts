import { createReducer } from "@reduxjs/toolkit";
import { cartActions } from "#state/actions/cart";
import { offersActions } from "#state/actions/offers";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { SurpriseOffer } from "#state/types/account";
import { reconcileCartItemList } from "./cart/reconcileCartItemList";
import { bountivaReducer, bvzStatusReducer } from "./packageOffer/reducers";

const { addItemToCartSuccess, getCartSuccess, purchaseCartItemsSuccess, removeItemFromItemList } = cartActions;

const cartReducer = createReducer(initialState.cruise.cart, (builder) =>
  builder
    .addCase(getCartSuccess, ({ itemList }, { payload }) => ({
      details: payload,
      itemList: reconcileCartItemList(itemList, payload),
    }))
    .addCase(addItemToCartSuccess, (cart, { payload }) => ({ ...cart, itemList: payload?.itemList ?? cart.itemList }))
    .addCase(purchaseCartItemsSuccess, (cart) => ({ ...cart, itemList: [] }))
    .addCase(removeItemFromItemList, (cart, { payload }) => ({
      ...cart,
      itemList: cart.itemList.filter(({ id }) => id !== payload),
    })),
);

const { fetchOfferFailure, fetchOfferSuccess, resetOffer } = offersActions;

/**
 * Gift offers announced in inbox messages. Each entry contains the offer, or the error if the offer couldn't be loaded.
 */
const offersReducer = createReducer(initialState.account.offers, (builder) => {
  const upsertOffer = (offers: SurpriseOffer[], offer: SurpriseOffer) => {
    const index = offers.findIndex(({ offerId }) => offerId === offer.offerId);
    if (index < 0) offers.push(offer);
    else offers[index] = offer;
  };
  return builder
    .addCase(fetchOfferSuccess, (offers, { payload }) => {
      if (!offers.some(({ offerId, error }) => offerId === payload.offerId && !error)) upsertOffer(offers, payload);
    })
    .addCase(fetchOfferFailure, (offers, { payload: { error, offerId } }) =>
      upsertOffer(offers, { offerId, error: error.message || error.data?.message }),
    )
    .addCase(resetOffer, () => []);
});

export const reducers = {
  account: { bvzStatus: bvzStatusReducer, offers: offersReducer },
  app: { bountiva: bountivaReducer },
  cruise: { cart: cartReducer },
} satisfies SliceReducers;
