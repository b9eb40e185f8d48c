import { createReducer } from "@reduxjs/toolkit";
import { cartActions } from "#state/actions/cart";
import { offersActions } from "#state/actions/offers";
import { initialState } from "#state/initialState";
import type { Slices } from "#state/Slices";
import type { SurpriseOffer } from "#state/shapes/account";
import { alignItemList } from "./model/alignItemList";
import { bountivaReducer, bvzStatusReducer } from "./packageOffer/reducers";

const { addItemToCartSuccess, getCartSuccess, purchaseCartItemsSuccess, removeItemFromItemList } = cartActions;

const cartReducer = createReducer(initialState.cruise.cart, (builder) =>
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

const { fetchOfferFailure, fetchOfferSuccess, resetOffer } = offersActions;

/** The gifts that the inbox announces, one entry for each: the offer, or why it couldn't be fetched. */
const offersReducer = createReducer(initialState.account.offers, (builder) => {
  const put = (offers: SurpriseOffer[], offer: SurpriseOffer) => {
    const index = offers.findIndex(({ offerId }) => offerId === offer.offerId);
    if (index < 0) offers.push(offer);
    else offers[index] = offer;
  };
  return builder
    .addCase(fetchOfferSuccess, (offers, { payload }) => {
      if (!offers.some(({ offerId, error }) => offerId === payload.offerId && !error)) put(offers, payload);
    })
    .addCase(fetchOfferFailure, (offers, { payload: { error, offerId } }) =>
      put(offers, { offerId, error: error.message || error.data?.message }),
    )
    .addCase(resetOffer, () => []);
});

export const reducers = {
  account: { bvzStatus: bvzStatusReducer, offers: offersReducer },
  app: { bountiva: bountivaReducer },
  cruise: { cart: cartReducer },
} satisfies Slices;
