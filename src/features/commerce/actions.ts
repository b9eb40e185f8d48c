import { createAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { ACTION_TYPES } from "#core/actionTypes";
import type { cartActions } from "#state/actions/cart";
import type { startShorexBookingCancellation } from "#state/actions/excursions";
import {
  type aLaCartePurchaseAction,
  type ProspectiveBooking,
  PURCHASE_IN_DOUBT,
  type PurchaseItems,
} from "#state/actions/purchases";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { PartyMember } from "#state/types/account";
import type { Excursion } from "#state/types/excursions";
import type { BillingValues, CardSession, ExcursionGuestLine } from "#state/types/purchases";
import type { SpaTreatment } from "#state/types/spa";
import type { Restaurant } from "#state/types/venues";

/** Dispatched to reserve a table and pay for it by card. */
export const purchasePreCruiseDiningCart = createFlatAction(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_DINING_CART,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: PurchaseItems,
    restaurant: Restaurant,
    prospectiveRestaurant: ProspectiveBooking,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, restaurant, prospectiveRestaurant, totalPrice, billingInfoValues }),
);
/** Dispatched to buy a spa treatment by card. To buy the cart, dispatch `cartActions.purchaseCartItems`. */
export const purchasePreCruiseCartItem = createFlatAction(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: PurchaseItems,
    treatment: SpaTreatment,
    prospectiveTreatment: ProspectiveBooking,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, treatment, prospectiveTreatment, totalPrice, billingInfoValues }),
);
export const purchasePreCruiseExcursionAction = createFlatAction(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION,
  (
    data: CardSession,
    confirmedGuests: ExcursionGuestLine[],
    excursion: Excursion,
    totalPrice: number,
    billingInfoValues: BillingValues,
    surchargeAmount?: number,
    /** When the excursion departs, as an ISO date-time. */
    dep?: string,
  ) => ({ data, confirmedGuests, excursion, totalPrice, billingInfoValues, surchargeAmount, dep }),
);

/** Action that sends a purchase or a refund to the server. */
export type PaymentAction =
  | ReturnType<typeof cartActions.purchaseCartItems>
  | ReturnType<typeof purchasePreCruiseExcursionAction>
  | ReturnType<typeof purchasePreCruiseCartItem>
  | ReturnType<typeof purchasePreCruiseDiningCart>
  | ReturnType<typeof aLaCartePurchaseAction>
  | ReturnType<typeof startShorexBookingCancellation>;
/**
 * Dispatched when the response to a purchase is lost, so the app doesn't know whether the purchase went through.
 * `app.waiting` contains this action's type until a check determines the outcome.
 */
export const purchaseOutcomeUnknown = createAction(PURCHASE_IN_DOUBT, (purchase: PaymentAction, error: ApiError) => ({
  payload: { purchase, error },
}));
/**
 * Dispatched when the payment page opens. The payload is the purchase that the guest is about to make. If it was
 * already sent before a reload, the app checks whether it went through.
 */
export const paymentPageOpened = createAction<PaymentAction>("purchasing/reopened");
/** Dispatched when the time limit for the purchase expires. */
export const paymentTimeExpired = createAction<PaymentAction>("purchasing/timeEnded");

// Results of purchases and refunds. No reducer or epic uses them. They only appear in the log of actions.

/** Dispatched after a spa treatment was bought or a table was reserved. */
export const purchasePreCruiseCartItemSuccess = createFlatAction(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_SUCCESS,
  (response: unknown) => ({ response }),
);
export const purchasePreCruiseCartItemError = createFlatAction(ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_ERROR);
export const purchasePreCruiseExcursionSuccess = createFlatAction(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION_SUCCESS,
  (response: unknown) => ({ response }),
);
export const shorexBookingCancellationSuccess = createFlatAction(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_SUCCESS,
  (response: unknown) => ({ response }),
);
export const shorexBookingCancellationFailure = createFlatAction(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_FAILURE,
  toErrorPayload,
);
