import type { Action } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { cartActions } from "#state/actions/cart";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsInShorex72HourWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/types/purchases";
import { buildCartPurchaseAction } from "../purchases/buildPurchaseAction";
import { getCartEntries } from "./cartSums";

export const selectIsCartAvailable = (state: RootState) =>
  !!selectFeatureFlags(state).PROMOTIONS && selectUserIsPreCruise(state);

/** After a change whose cart couldn't be fetched, the items and sums on the screen aren't those that would be paid. */
export function selectIsCartInSync(state: RootState) {
  const shownItemIds = getCartEntries(selectCartDetails(state)).map(({ item }) => item.cartItemId);
  const listedItemIds = selectCartItemList(state).map(({ id }) => id);
  return shownItemIds.length === listedItemIds.length && listedItemIds.every((id) => shownItemIds.includes(id));
}

/**
 * What completes the cart: the payment page when something is left to pay by card. In the last 72 hours everything goes
 * on the account on board.
 */
export function completeTransaction(state: RootState): Action {
  if (!selectIsCartInSync(state)) return cartActions.getCart();
  if (!selectIsInShorex72HourWindow(state) && selectCartDetails(state).nonMorrickTotal) {
    return routerPush("/purchase", { type: "cart" } satisfies PurchaseOrder);
  }
  const { firstName, lastName, userName } = selectUserDetails(state);
  return buildCartPurchaseAction(state, FORM_NAMES.CART_TERMS, { firstName, lastName, emailAddr: userName });
}
