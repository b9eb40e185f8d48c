import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { isStillOnTriggerPage } from "#net/sentFrom";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { aLaCartePurchaseAction } from "#state/actions/purchases";
import { type RouteTarget, routerPush, routerReplace } from "#state/actions/router";
import { createOverlapWarning } from "#state/createOverlapWarning";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import type { ConfirmedPurchase, PurchaseResponse } from "#state/types/purchases";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  type PaymentAction,
  purchaseOutcomeUnknown,
  purchasePreCruiseCartItem,
  purchasePreCruiseCartItemError,
  purchasePreCruiseCartItemSuccess,
  type purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
  purchasePreCruiseExcursionSuccess,
  shorexBookingCancellationFailure,
  shorexBookingCancellationSuccess,
} from "../actions";
import { trackCheckoutFailure } from "../trackFailure";

type CheckoutAction = ReturnType<typeof cartActions.purchaseCartItems>;
type ExcursionPurchaseAction = ReturnType<typeof purchasePreCruiseExcursionAction>;
type ItemPurchaseAction = ReturnType<typeof purchasePreCruiseCartItem> | ReturnType<typeof purchasePreCruiseDiningCart>;
type ALaCartePurchaseAction = ReturnType<typeof aLaCartePurchaseAction>;
type RefundAction = ReturnType<typeof startShorexBookingCancellation>;

/** In the payment page's own place: going back must not lead to a card form with what is paid. */
const openConfirmation = ({ router }: RootState, target: RouteTarget) =>
  router.location?.pathname === "/purchase" ? routerReplace(target) : routerPush(target);
const confirm = (state: RootState, purchase: ConfirmedPurchase) =>
  openConfirmation(state, { pathname: "/purchase/confirm", state: purchase });

const handleCheckoutSuccess = (reply: unknown, state: RootState, { payload }: CheckoutAction) => [
  cartActions.purchaseCartItemsSuccess(reply),
  openConfirmation(state, payload.confirmReturn),
];

const onPreCruiseExcursionPurchaseSuccess = (
  response: PurchaseResponse,
  state: RootState,
  action: ExcursionPurchaseAction,
) => {
  const { excursion, confirmedGuests, totalPrice, surchargeAmount, dep } = action;
  return [
    purchasePreCruiseExcursionSuccess(response),
    formActions.destroy(FORM_NAMES.BILLING_INFO),
    confirm(state, { type: "shorex", payload: { response, excursion, confirmedGuests, totalPrice, surchargeAmount } }),
    createOverlapWarning(state, dep, response.bookingId ?? excursion.departure.idTourDprt, response),
  ].filter((next) => !!next);
};

function onCartItemPurchaseSuccess(response: object, state: RootState, action: ItemPurchaseAction) {
  const { confirmedGuests, totalPrice, items } = action;
  const common = { response, confirmedGuests, totalPrice };
  const purchase: ConfirmedPurchase = purchasePreCruiseCartItem.match(action)
    ? {
        type: "spa",
        payload: { ...common, treatment: action.treatment, prospectiveTreatment: action.prospectiveTreatment },
      }
    : {
        type: "dining",
        payload: {
          ...common,
          restaurant: action.restaurant,
          prospectiveRestaurant: action.prospectiveRestaurant,
          quantity: items[0]?.quantity,
        },
      };
  return [purchasePreCruiseCartItemSuccess(response), confirm(state, purchase)];
}

function handleALaCartePurchaseSuccess(response: object, state: RootState, { payload }: ALaCartePurchaseAction) {
  const { confirmedGuests, items, restaurant, prospectiveRestaurant } = payload;
  const table = { response, confirmedGuests, restaurant, prospectiveRestaurant, quantity: items[0]?.quantity };
  return [
    purchasePreCruiseCartItemSuccess(response),
    confirm(state, { type: "dining", payload: { ...table, totalPrice: 0 } }),
  ];
}

function handleRefundSuccess(response: unknown, state: RootState, action: RefundAction) {
  const { cancelledGuests, excursion, guestItemIds, totalRefund } = action;
  const confirmation = `${state.router.location?.pathname}/confirmation`;
  return [
    shorexBookingCancellationSuccess(response),
    formActions.reset(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST),
    ...(isStillOnTriggerPage(action, state)
      ? [routerReplace(confirmation, { response, cancelledGuests, excursion, guestItemIds, totalRefund })]
      : []),
  ];
}

/** Tells the guest, and whoever shows what was bought. */
export function getPurchaseSuccessActions(reply: unknown, state: RootState, purchase: PaymentAction): Action[] {
  const response = reply as PurchaseResponse;
  if (cartActions.purchaseCartItems.match(purchase)) return handleCheckoutSuccess(reply, state, purchase);
  if (purchasePreCruiseExcursionAction.match(purchase)) {
    return onPreCruiseExcursionPurchaseSuccess(response, state, purchase);
  }
  if (aLaCartePurchaseAction.match(purchase)) return handleALaCartePurchaseSuccess(response, state, purchase);
  if (startShorexBookingCancellation.match(purchase)) return handleRefundSuccess(reply, state, purchase);
  return onCartItemPurchaseSuccess(response, state, purchase);
}

const PAYMENT_WAITING_IDENTIFIERS = [
  cartActions.purchaseCartItems.type,
  WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  purchaseOutcomeUnknown.type,
];
/** Whether money is being taken: until the outcome is known nothing else is sent. */
export const selectIsPaying = (state: RootState) => selectIsWaitingForAny(state, PAYMENT_WAITING_IDENTIFIERS);

/** Tells the guest, as a rule on the page that has sent it. */
export function getPurchaseFailureActions(error: unknown, state: RootState, purchase: PaymentAction): Action[] {
  const isRefund = startShorexBookingCancellation.match(purchase);
  // On another page the server's own reason doesn't say what it is about.
  const reason = isRefund || isStillOnTriggerPage(purchase, state) ? error : appMessages.purchaseFailed;
  const createFormError = (form: string) => toSubmitErrorAction(purchase, state, form, reason);
  if (cartActions.purchaseCartItems.match(purchase)) {
    const { form } = purchase.payload;
    trackCheckoutFailure(error, state, form);
    // Another phone may have changed the cart. Of a purchase in doubt it must still say what it was.
    return [createFormError(form), ...(isDefiniteFailure(error as ApiError) ? [cartActions.getCart()] : [])];
  }
  if (isRefund) {
    return [shorexBookingCancellationFailure(error), createFormError(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST)];
  }
  if (purchasePreCruiseExcursionAction.match(purchase)) return [createFormError(FORM_NAMES.MASTERCARD_PAYMENT)];
  const form = aLaCartePurchaseAction.match(purchase) ? FORM_NAMES.RESERVE_DINING : FORM_NAMES.MASTERCARD_PAYMENT;
  return [purchasePreCruiseCartItemError(), createFormError(form)];
}
