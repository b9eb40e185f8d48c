import { createAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { ACTION_TYPES } from "#core/actionTypes";
import type { cartActions } from "#state/actions/cart";
import type { startShorexBookingCancellation } from "#state/actions/excursions";
import { type aLaCartePurchaseAction, type Items, type Prospective, PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import { plainCreator, withError } from "#state/plainCreator";
import type { PartyMember } from "#state/shapes/account";
import type { Excursion, SpaTreatment } from "#state/shapes/excursions";
import type { BillingValues, CardSession, ExcursionGuestLine } from "#state/shapes/purchases";
import type { Restaurant } from "#state/shapes/venues";

export const purchasePreCruiseDiningCart = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_DINING_CART,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: Items,
    restaurant: Restaurant,
    prospectiveRestaurant: Prospective,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, restaurant, prospectiveRestaurant, totalPrice, billingInfoValues }),
);
export const purchasePreCruiseCartItem = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: Items,
    treatment: SpaTreatment,
    prospectiveTreatment: Prospective,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, treatment, prospectiveTreatment, totalPrice, billingInfoValues }),
);
export const purchasePreCruiseCartItemSuccess = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_SUCCESS,
  (response: unknown) => ({ response }),
);
export const purchasePreCruiseCartItemError = plainCreator(ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_ERROR);
export const purchasePreCruiseExcursionAction = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION,
  (
    data: CardSession,
    confirmedGuests: ExcursionGuestLine[],
    excursion: Excursion,
    totalPrice: number,
    billingInfoValues: BillingValues,
    surchargeAmount?: number,
    /** The departure's start, ISO date-time. */
    dep?: string,
  ) => ({ data, confirmedGuests, excursion, totalPrice, billingInfoValues, surchargeAmount, dep }),
);
export const purchasePreCruiseExcursionSuccess = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION_SUCCESS,
  (response: unknown) => ({ response }),
);
export const shorexBookingCancellationSuccess = plainCreator(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_SUCCESS,
  (response: unknown) => ({ response }),
);
export const shorexBookingCancellationFailure = plainCreator(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_FAILURE,
  withError,
);

/** What takes a guest's money, or gives it back. */
export type Purchase =
  | ReturnType<typeof cartActions.purchaseCartItems>
  | ReturnType<typeof purchasePreCruiseExcursionAction>
  | ReturnType<typeof purchasePreCruiseCartItem>
  | ReturnType<typeof purchasePreCruiseDiningCart>
  | ReturnType<typeof aLaCartePurchaseAction>
  | ReturnType<typeof startShorexBookingCancellation>;
/** Nobody knows yet whether the purchase was made. Its type stands in `app.waiting` until the servers have said so. */
export const purchaseUnanswered = createAction(PURCHASE_IN_DOUBT, (purchase: Purchase, error: ApiError) => ({
  payload: { purchase, error },
}));
/** The page on which it was sent stands there anew, as after a reload. */
export const purchaseReopened = createAction<Purchase>("purchasing/reopened");
/** The time for the purchase is up. */
export const purchaseTimeEnded = createAction<Purchase>("purchasing/timeEnded");
