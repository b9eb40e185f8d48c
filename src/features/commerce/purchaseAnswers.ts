import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { isRefusal } from "#core/isRefusal";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { isStillThere } from "#net/sentFrom";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { aLaCartePurchaseAction } from "#state/actions/purchases";
import { routerPush, routerReplace, type Target } from "#state/actions/router";
import { overlapWarning } from "#state/overlapWarning";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import type { ConfirmedPurchase, PurchaseAnswer } from "#state/shapes/purchases";
import { refuseSubmit } from "#ui/forms/refuseSubmit";
import {
  type Purchase,
  purchasePreCruiseCartItem,
  purchasePreCruiseCartItemError,
  purchasePreCruiseCartItemSuccess,
  type purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
  purchasePreCruiseExcursionSuccess,
  purchaseUnanswered,
  shorexBookingCancellationFailure,
  shorexBookingCancellationSuccess,
} from "./actions";
import { trackCheckoutFailure } from "./trackFailure";

type Checkout = ReturnType<typeof cartActions.purchaseCartItems>;
type ExcursionPurchase = ReturnType<typeof purchasePreCruiseExcursionAction>;
type ItemPurchase = ReturnType<typeof purchasePreCruiseCartItem> | ReturnType<typeof purchasePreCruiseDiningCart>;
type ALaCartePurchase = ReturnType<typeof aLaCartePurchaseAction>;
type Refund = ReturnType<typeof startShorexBookingCancellation>;

/** In the payment page's own place: going back must not lead to a card form with what is paid. */
const openConfirmation = ({ router }: RootState, target: Target) =>
  router.location?.pathname === "/purchase" ? routerReplace(target) : routerPush(target);
const confirm = (state: RootState, purchase: ConfirmedPurchase) =>
  openConfirmation(state, { pathname: "/purchase/confirm", state: purchase });

const handleCheckoutSuccess = (reply: unknown, state: RootState, { payload }: Checkout) => [
  cartActions.purchaseCartItemsSuccess(reply),
  openConfirmation(state, payload.confirmReturn),
];

const onPreCruiseExcursionPurchaseSuccess = (response: PurchaseAnswer, state: RootState, action: ExcursionPurchase) => {
  const { excursion, confirmedGuests, totalPrice, surchargeAmount, dep } = action;
  return [
    purchasePreCruiseExcursionSuccess(response),
    formActions.destroy(FORM_NAMES.BILLING_INFO),
    confirm(state, { type: "shorex", payload: { response, excursion, confirmedGuests, totalPrice, surchargeAmount } }),
    overlapWarning(state, dep, response.bookingId ?? excursion.departure.idTourDprt, response),
  ].filter((next) => !!next);
};

function onCartItemPurchaseSuccess(response: object, state: RootState, action: ItemPurchase) {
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

function handleALaCartePurchaseSuccess(response: object, state: RootState, { payload }: ALaCartePurchase) {
  const { confirmedGuests, items, restaurant, prospectiveRestaurant } = payload;
  const table = { response, confirmedGuests, restaurant, prospectiveRestaurant, quantity: items[0]?.quantity };
  return [
    purchasePreCruiseCartItemSuccess(response),
    confirm(state, { type: "dining", payload: { ...table, totalPrice: 0 } }),
  ];
}

function handleRefundSuccess(response: unknown, state: RootState, action: Refund) {
  const { cancelledGuests, excursion, guestItemIds, totalRefund } = action;
  const confirmation = `${state.router.location?.pathname}/confirmation`;
  return [
    shorexBookingCancellationSuccess(response),
    formActions.reset(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST),
    ...(isStillThere(action, state)
      ? [routerReplace(confirmation, { response, cancelledGuests, excursion, guestItemIds, totalRefund })]
      : []),
  ];
}

/** Tells the guest, and whoever shows what was bought. */
export function purchaseMade(reply: unknown, state: RootState, purchase: Purchase): Action[] {
  const response = reply as PurchaseAnswer;
  if (cartActions.purchaseCartItems.match(purchase)) return handleCheckoutSuccess(reply, state, purchase);
  if (purchasePreCruiseExcursionAction.match(purchase)) {
    return onPreCruiseExcursionPurchaseSuccess(response, state, purchase);
  }
  if (aLaCartePurchaseAction.match(purchase)) return handleALaCartePurchaseSuccess(response, state, purchase);
  if (startShorexBookingCancellation.match(purchase)) return handleRefundSuccess(reply, state, purchase);
  return onCartItemPurchaseSuccess(response, state, purchase);
}

const PURCHASES = [
  cartActions.purchaseCartItems.type,
  WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  purchaseUnanswered.type,
];
/** Whether money is being taken: until the outcome is known nothing else is sent. */
export const selectIsPaying = (state: RootState) => selectIsWaitingForAny(state, PURCHASES);

/** Tells the guest, as a rule on the page that has sent it. */
export function refusePurchase(error: unknown, state: RootState, purchase: Purchase): Action[] {
  const isRefund = startShorexBookingCancellation.match(purchase);
  // On another page the server's own reason doesn't say what it is about.
  const reason = isRefund || isStillThere(purchase, state) ? error : appMessages.purchaseFailed;
  const refuse = (form: string) => refuseSubmit(purchase, state, form, reason);
  if (cartActions.purchaseCartItems.match(purchase)) {
    const { form } = purchase.payload;
    trackCheckoutFailure(error, state, form);
    // Another phone may have changed the cart. Of a purchase in doubt it must still say what it was.
    return [refuse(form), ...(isRefusal(error as ApiError) ? [cartActions.getCart()] : [])];
  }
  if (isRefund) {
    return [shorexBookingCancellationFailure(error), refuse(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST)];
  }
  if (purchasePreCruiseExcursionAction.match(purchase)) return [refuse(FORM_NAMES.MASTERCARD_PAYMENT)];
  const form = aLaCartePurchaseAction.match(purchase) ? FORM_NAMES.RESERVE_DINING : FORM_NAMES.MASTERCARD_PAYMENT;
  return [purchasePreCruiseCartItemError(), refuse(form)];
}
