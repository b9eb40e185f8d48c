import type { Action } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { cartActions } from "#state/actions/cart";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsInShorex72HourWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { cartCards } from "./model/cartSums";
import { purchaseOfCart } from "./purchaseAction";

export const selectIsCartOffered = (state: RootState) =>
  !!selectFeatureFlags(state).PROMOTIONS && selectUserIsPreCruise(state);

/** After a change whose cart couldn't be fetched, the items and sums on the screen aren't those that would be paid. */
export function selectIsCartAsShown(state: RootState) {
  const shown = cartCards(selectCartDetails(state), []).map(({ item }) => item.cartItemId);
  const listed = selectCartItemList(state).map(({ id }) => id);
  return shown.length === listed.length && listed.every((id) => shown.includes(id));
}

/**
 * What completes the cart: the payment page when something is left to pay by card. In the last 72 hours everything goes
 * on the account on board.
 */
export function completeTransaction(state: RootState): Action {
  if (!selectIsCartAsShown(state)) return cartActions.getCart();
  if (!selectIsInShorex72HourWindow(state) && selectCartDetails(state).nonMorrickTotal) {
    return routerPush("/purchase", { type: "cart" } satisfies PurchaseOrder);
  }
  const { firstName, lastName, userName } = selectUserDetails(state);
  return purchaseOfCart(state, FORM_NAMES.CART_TERMS, { firstName, lastName, emailAddr: userName });
}
