import type { Action } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import { selectCartDetails } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { purchaseOfCart } from "./purchaseAction";

/**
 * What completes the cart: the payment page when something is left to pay by card. In the last 72 hours everything goes
 * on the account on board.
 */
export function completeTransaction(state: RootState): Action {
  if (!selectIsInShorex72HourWindow(state) && selectCartDetails(state).nonMorrickTotal) {
    return routerPush("/purchase", { type: "cart" } satisfies PurchaseOrder);
  }
  const { firstName, lastName, userName } = selectUserDetails(state);
  return purchaseOfCart(state, FORM_NAMES.CART_TERMS, { firstName, lastName, emailAddr: userName });
}
