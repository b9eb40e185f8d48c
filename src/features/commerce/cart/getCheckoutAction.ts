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
import { getCartEntries } from "./cartTotals";

export const selectIsCartAvailable = (state: RootState) =>
  !!selectFeatureFlags(state).PROMOTIONS && selectUserIsPreCruise(state);

/**
 * Whether the displayed cart contains exactly the items that the guest would pay for. This isn't the case if the cart
 * has changed but couldn't be reloaded.
 */
export function selectIsCartInSync(state: RootState) {
  const shownItemIds = getCartEntries(selectCartDetails(state)).map(({ item }) => item.cartItemId);
  const listedItemIds = selectCartItemList(state).map(({ id }) => id);
  return shownItemIds.length === listedItemIds.length && listedItemIds.every((id) => shownItemIds.includes(id));
}

/**
 * Returns the action to dispatch when the guest taps the cart's pay button:
 * - If the displayed cart is outdated, load it again.
 * - If there is something to pay by card, open the payment page.
 * - Otherwise, buy the items right away. In the last 72 hours before the voyage, they are billed to the onboard
 *   account.
 */
export function getCheckoutAction(state: RootState): Action {
  if (!selectIsCartInSync(state)) return cartActions.getCart();
  if (!selectIsInShorex72HourWindow(state) && selectCartDetails(state).nonMorrickTotal) {
    return routerPush("/purchase", { type: "cart" } satisfies PurchaseOrder);
  }
  const { firstName, lastName, userName } = selectUserDetails(state);
  return buildCartPurchaseAction(state, FORM_NAMES.CART_TERMS, { firstName, lastName, emailAddr: userName });
}
