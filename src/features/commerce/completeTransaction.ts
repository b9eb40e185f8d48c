import type { Action } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { cartActions } from "#state/actions/cart";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectIsInShorex72HourWindow, selectNextBooking } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { checkoutBody } from "./model/cardPayment";
import { cartConfirmation } from "./purchaseAction";

/**
 * What completes the cart: the payment page when something is left to pay by card. In the last 72 hours everything goes
 * on the account on board.
 */
export function completeTransaction(state: RootState): Action {
  const cartDetails = selectCartDetails(state);
  const cartItems = selectCartItemList(state);
  if (!selectIsInShorex72HourWindow(state) && cartDetails.nonMorrickTotal) {
    return routerPush("/purchase", { type: "cart", payload: { cartDetails, cartItems } } satisfies PurchaseOrder);
  }
  const { firstName, lastName, userName } = selectUserDetails(state);
  const contact = { firstName, lastName, emailAddr: userName };
  return cartActions.purchaseCartItems(
    checkoutBody(selectNextBooking(state)?.bookingNumber, contact, cartItems),
    cartConfirmation(cartDetails),
    FORM_NAMES.CART_TERMS,
  );
}
