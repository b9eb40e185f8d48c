import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { aLaCartePurchaseAction } from "#state/actions/purchases";
import { type RouteTarget, routerPush, routerReplace } from "#state/actions/router";
import { createOverlapWarning } from "#state/createOverlapWarning";
import type { RootState } from "#state/RootState";
import type { ConfirmedPurchase, PurchaseResponse } from "#state/types/purchases";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  type PaymentAction,
  purchasePreCruiseCartItem,
  purchasePreCruiseCartItemError,
  purchasePreCruiseCartItemSuccess,
  purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
  purchasePreCruiseExcursionSuccess,
  shorexBookingCancellationFailure,
  shorexBookingCancellationSuccess,
} from "../actions";
import { trackCheckoutFailure } from "../trackFailure";
import { type ExpectedItem, getExpectedCartItems } from "./haveItemsBeenPurchased";

type CheckoutAction = ReturnType<typeof cartActions.purchaseCartItems>;
type ExcursionPurchaseAction = ReturnType<typeof purchasePreCruiseExcursionAction>;
type SpaPurchaseAction = ReturnType<typeof purchasePreCruiseCartItem>;
type DiningPurchaseAction = ReturnType<typeof purchasePreCruiseDiningCart>;
type ALaCartePurchaseAction = ReturnType<typeof aLaCartePurchaseAction>;
type RefundAction = ReturnType<typeof startShorexBookingCancellation>;

/**
 * Returns the action that opens a page after a purchase. Replaces the payment page so that the back button doesn't
 * return to the card form.
 */
const navigateAfterPayment = ({ router }: RootState, target: RouteTarget) =>
  router.location?.pathname === "/purchase" ? routerReplace(target) : routerPush(target);
const openConfirmationPage = (state: RootState, purchase: ConfirmedPurchase) =>
  navigateAfterPayment(state, { pathname: "/purchase/confirm", state: purchase });

const handleCheckoutSuccess = (response: unknown, state: RootState, { payload }: CheckoutAction) => [
  cartActions.purchaseCartItemsSuccess(response),
  navigateAfterPayment(state, payload.confirmReturn),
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
    openConfirmationPage(state, {
      type: "shorex",
      payload: { response, excursion, confirmedGuests, totalPrice, surchargeAmount },
    }),
    createOverlapWarning(state, dep, excursion.departure.idTourDprt, response, response.bookingId),
  ].filter((next) => !!next);
};

/**
 * Returns the actions after a spa treatment or a table was paid for by card. For the cart, see `handleCheckoutSuccess`.
 */
function onCartItemPurchaseSuccess(
  response: object,
  state: RootState,
  action: SpaPurchaseAction | DiningPurchaseAction,
) {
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
  return [purchasePreCruiseCartItemSuccess(response), openConfirmationPage(state, purchase)];
}

function handleALaCartePurchaseSuccess(response: object, state: RootState, { payload }: ALaCartePurchaseAction) {
  const { confirmedGuests, items, restaurant, prospectiveRestaurant } = payload;
  const table = { response, confirmedGuests, restaurant, prospectiveRestaurant, quantity: items[0]?.quantity };
  return [
    purchasePreCruiseCartItemSuccess(response),
    openConfirmationPage(state, { type: "dining", payload: { ...table, totalPrice: 0 } }),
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

/**
 * Returns the action that shows why a purchase failed. If the guest has left the page, the server's error is replaced
 * by a general message that makes sense anywhere.
 */
function toPurchaseErrorAction(form: string, error: unknown, state: RootState, purchase: PaymentAction) {
  const isErrorShown = isMessage(error) || isStillOnTriggerPage(purchase, state);
  return toSubmitErrorAction(purchase, state, form, isErrorShown ? error : appMessages.purchaseFailed);
}

const getExpectedTable = (order: ALaCartePurchaseAction["payload"]): ExpectedItem => ({
  type: "DINING",
  restaurantId: order.restaurant.secondaryFlowId,
  start: String(order.prospectiveRestaurant.serviceDate),
  guestIds: order.confirmedGuests.map(({ userID }) => userID),
});

/**
 * Handlers for one kind of purchase, or for refunds. They are declared as methods, because TypeScript checks method
 * parameters less strictly, and `getPurchaseKind` relies on that.
 */
interface PurchaseKind<Purchase extends PaymentAction> {
  /** The name in `app.waiting` while the request runs. */
  waitingIdentifier: string;
  /** Returns the items that should appear in the guests' schedule after the purchase. */
  getExpectedItems(purchase: Purchase): ExpectedItem[];
  getSuccessActions(response: PurchaseResponse, state: RootState, purchase: Purchase): Action[];
  /** `error` is shown to the guest. `cause` is the request's error for analytics, and defaults to `error`. */
  getFailureActions(error: unknown, state: RootState, purchase: Purchase, cause?: unknown): Action[];
}

const purchaseKinds: { [Purchase in PaymentAction as Purchase["type"]]: PurchaseKind<Purchase> } = {
  [cartActions.purchaseCartItems.type]: {
    waitingIdentifier: cartActions.purchaseCartItems.type,
    getExpectedItems: ({ payload: { data, confirmReturn } }) =>
      getExpectedCartItems(confirmReturn.state.payload.cartDetails, data.itemIds),
    getSuccessActions: handleCheckoutSuccess,
    getFailureActions(error, state, purchase, cause = error) {
      const { form } = purchase.payload;
      trackCheckoutFailure(cause, state, form);
      const formError = toPurchaseErrorAction(form, error, state, purchase);
      // Load the cart again, because it may have changed on another device. But if the payment is unconfirmed, keep the
      // stored cart, because it shows what the guest tried to buy.
      return isDefiniteFailure(error as ApiError) ? [formError, cartActions.getCart()] : [formError];
    },
  },
  [purchasePreCruiseExcursionAction.type]: {
    waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
    getExpectedItems({ confirmedGuests }) {
      const guestIds = confirmedGuests.map(({ guestId }) => guestId);
      return [{ type: "SHOREX", blockId: confirmedGuests[0]?.blockId, guestIds }];
    },
    getSuccessActions: onPreCruiseExcursionPurchaseSuccess,
    getFailureActions: (error, state, purchase) => [
      toPurchaseErrorAction(FORM_NAMES.MASTERCARD_PAYMENT, error, state, purchase),
    ],
  },
  [purchasePreCruiseCartItem.type]: {
    waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
    getExpectedItems({ treatment, items, confirmedGuests }) {
      const guestIds = confirmedGuests.map(({ userID }) => userID);
      return [{ type: "SPA", name: treatment.name, start: String(items[0]?.serviceDate), guestIds }];
    },
    getSuccessActions: onCartItemPurchaseSuccess,
    getFailureActions: (error, state, purchase) => [
      purchasePreCruiseCartItemError(),
      toPurchaseErrorAction(FORM_NAMES.MASTERCARD_PAYMENT, error, state, purchase),
    ],
  },
  [purchasePreCruiseDiningCart.type]: {
    waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
    getExpectedItems: (purchase) => [getExpectedTable(purchase)],
    getSuccessActions: onCartItemPurchaseSuccess,
    getFailureActions: (error, state, purchase) => [
      purchasePreCruiseCartItemError(),
      toPurchaseErrorAction(FORM_NAMES.MASTERCARD_PAYMENT, error, state, purchase),
    ],
  },
  [aLaCartePurchaseAction.type]: {
    waitingIdentifier: aLaCartePurchaseAction.type,
    getExpectedItems: ({ payload }) => [getExpectedTable(payload)],
    getSuccessActions: handleALaCartePurchaseSuccess,
    getFailureActions: (error, state, purchase) => [
      purchasePreCruiseCartItemError(),
      toPurchaseErrorAction(FORM_NAMES.RESERVE_DINING, error, state, purchase),
    ],
  },
  [startShorexBookingCancellation.type]: {
    waitingIdentifier: startShorexBookingCancellation.type,
    getExpectedItems: () => [],
    getSuccessActions: handleRefundSuccess,
    getFailureActions: (error, state, refund) => [
      shorexBookingCancellationFailure(error),
      toSubmitErrorAction(refund, state, FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST, error),
    ],
  },
};

export const getPurchaseKind = (purchase: PaymentAction): PurchaseKind<PaymentAction> => purchaseKinds[purchase.type];
export const isPaymentAction = (action: Action): action is PaymentAction => action.type in purchaseKinds;
