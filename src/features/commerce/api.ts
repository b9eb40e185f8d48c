import { map } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { jsonHeaders, mobileJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { loginSuccess } from "#state/actions/account";
import { appResume, voyageChangeReset } from "#state/actions/app";
import { cartActions } from "#state/actions/cart";
import { populatePreCruiseSchedule } from "#state/actions/events";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { offersActions } from "#state/actions/offers";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  getGatewayInfo,
  saveGatewayInformation,
} from "#state/actions/purchases";
import { routerPush } from "#state/actions/router";
import { refreshShip } from "#state/actions/ship";
import { startWaitingFor } from "#state/actions/waiting";
import type { GatewayInfo, RootState } from "#state/RootState";
import { selectAuthToken, selectIsAuthenticated, selectOffers, selectUserDetails } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsInShorex72HourWindow, selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import { selectIsSailing } from "#state/selectors/featureState";
import type { SurpriseOffer } from "#state/types/account";
import type { CartDetails, CartItemRef } from "#state/types/cart";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import { purchasePreCruiseCartItem, purchasePreCruiseDiningCart, purchasePreCruiseExcursionAction } from "./actions";
import { selectIsCartAvailable } from "./cart/getCheckoutAction";
import { reconcileCartItemList } from "./cart/reconcileCartItemList";
import { type RequestedItem, wereItemsAdded } from "./cart/wereItemsAdded";
import { getAddToCartPath, getCartPath, getPurchasesPath, getRemoveFromCartPath } from "./paths";
import { buildPurchaseCardInfo } from "./purchases/cardPayment";
import { isPurchaseInDoubt, purchaseEpicDefaults, selectIsCartPurchaseInDoubt } from "./purchases/purchasesInDoubt";
import { trackAddToCartFailure } from "./trackFailure";

const companyCode = FLEET_CODE;

const hasNextBooking = (_action: unknown, state: RootState) => !!selectNextBooking(state);

// Cart

const addItemToCartEpic = createApiEpic({
  name: "addItemToCartEpic",
  triggeringActions: [cartActions.addItemToCart],
  type: "postJson",
  apiPath: (_action, state) => getAddToCartPath(state),
  apiOptions: ({ payload }) => ({ headers: mobileJsonHeaders, body: payload.data }),
  options: { filter: hasNextBooking },
  lostReply: ({ payload }, state, { getJson }, stateWhenSent) =>
    getJson(getCartPath(state)).pipe(
      map((response) => {
        const cart = response as CartDetails;
        const wereAdded = wereItemsAdded(cart, selectCartDetails(stateWhenSent), payload.data as RequestedItem[]);
        return wereAdded && { itemList: reconcileCartItemList(selectCartItemList(state), cart) };
      }),
    ),
  // This waiting flag opens `AddedToCartDrawer`. `clearItemAddedFlagEpic` clears the flag on the next tick.
  successActionCreator: (reply: { itemList?: CartItemRef[] }, state, action) => [
    startWaitingFor(cartActions.addItemToCartSuccess.type),
    cartActions.addItemToCartSuccess(reply),
    isStillOnTriggerPage(action, state) && routerPush(action.payload.redirectUrl),
  ],
  failureActionCreator: (error, state, action) => {
    const { form, data } = action.payload;
    trackAddToCartFailure(error, state, form, data);
    // The cart may have changed on another device, so load it again.
    return [toSubmitErrorAction(action, state, form, error), cartActions.getCart()];
  },
});

const getCartEpic = createApiEpic({
  name: "getCartEpic",
  triggeringActions: [
    cartActions.addItemToCartSuccess,
    cartActions.getCart,
    cartActions.purchaseCartItemsSuccess,
    cartActions.removeItemFromCartSuccess,
    // Switching to another voyage clears the stored cart, so load the cart again.
    voyageChangeReset,
  ],
  apiPath: (_action, state) => getCartPath(state),
  options: {
    filter: (action, state) =>
      (!voyageChangeReset.match(action) || selectUserIsPreCruise(state)) &&
      // On the sail date, the guest already counts as sailing, but the 72-hour rules apply until 10:00 ship time.
      (selectIsInShorex72HourWindow(state) || (!!selectNextBooking(state) && !selectIsSailing(state))),
    delayWhen: (_action, state) => !!selectAuthToken(state),
    // Don't throttle these requests. Every change to the cart affects its totals. If a request were skipped, the guest
    // would still see the old totals, and couldn't pay. When the app is online again, `CartDrawer` loads the cart
    // itself, unless a payment is unconfirmed.
    triggeredBy: "guest",
  },
  waitingIdentifier: cartActions.getCart.type,
  successActionCreator: (cart: CartDetails) => cartActions.getCartSuccess(cart),
});

/**
 * Loads the cart when the guest returns to the app, because other guests on the booking may have changed it. Runs in
 * the background, without a spinner.
 */
const refreshCartEpic = createApiEpic({
  name: "refreshCartEpic",
  triggeringActions: [appResume],
  // Each of these actions leads to a newer request for the cart. Cancel this request, because its response would be
  // outdated.
  cancellingActions: [
    cartActions.addItemToCart,
    cartActions.addItemToCartSuccess,
    cartActions.getCart,
    cartActions.purchaseCartItems,
    cartActions.removeItemFromCart,
    cartActions.removeItemFromCartSuccess,
  ],
  apiPath: (_action, state) => getCartPath(state),
  options: {
    // While a payment is unconfirmed, keep the stored cart, because it shows what the guest tried to buy.
    filter: (_action, state) => selectIsCartAvailable(state) && !selectIsCartPurchaseInDoubt(state),
  },
  waitingIdentifier: "cruise/cart/refreshCart",
  successActionCreator: (cart: CartDetails) => cartActions.getCartSuccess(cart),
});

const removeItemFromCartEpic = createApiEpic({
  name: "removeItemFromCartEpic",
  triggeringActions: [cartActions.removeItemFromCart],
  type: "postJson",
  apiPath: ({ payload }, state) => getRemoveFromCartPath(state, payload),
  apiOptions: { headers: mobileJsonHeaders },
  options: { filter: hasNextBooking },
  onStartActionCreator: () => formActions.clearSubmitErrors(FORM_NAMES.CART_TERMS),
  lostReply: ({ payload }, state, { getJson }) =>
    getJson(getCartPath(state)).pipe(
      map((cart) => {
        const remainingItems = reconcileCartItemList(selectCartItemList(state), cart as CartDetails);
        return !remainingItems.some(({ id }) => id === payload);
      }),
    ),
  successActionCreator: (reply: unknown, _state, { payload }) => [
    cartActions.removeItemFromCartSuccess(reply),
    cartActions.removeItemFromItemList(payload),
  ],
  failureActionCreator: (error) => [
    formActions.stopSubmit(FORM_NAMES.CART_TERMS, { _error: error.status ? appMessages.tryAgainLater : error }),
    cartActions.getCart(),
  ],
});

const purchaseCartItemsEpic = createApiEpic({
  name: "purchaseCartItemsEpic",
  triggeringActions: [cartActions.purchaseCartItems],
  type: "postJson",
  apiPath: fillPath("/shopping/v1.0.0/companyCode/:companyCode/checkout", { companyCode }),
  apiOptions: ({ payload }) => ({ headers: mobileJsonHeaders, body: payload.data }),
  ...purchaseEpicDefaults,
  // Replaces the filter of `purchaseEpicDefaults`. A second tap while the confirmation opens can't buy anything again,
  // because the cart is already empty.
  options: { filter: (action, state) => hasNextBooking(action, state) && !isPurchaseInDoubt(state, action) },
});

// Single-item purchases

const getBuyerInfo = (state: RootState) => {
  const { userName, firstName, lastName } = selectUserDetails(state);
  return {
    bookingNumber: selectNextBooking(state)?.bookingNumber,
    userContactInfo: { emailAddr: userName, firstName, lastName },
    userId: userName,
  };
};

const purchasePreCruiseExcursion = createApiEpic({
  name: "purchasePreCruiseExcursion",
  triggeringActions: [purchasePreCruiseExcursionAction],
  type: "postJson",
  apiPath: fillPath("/excursions/v1.0.0/tour/companyCode/:companyCode/purchase", { companyCode }),
  apiOptions: ({ data, billingInfoValues, confirmedGuests }, state) => ({
    headers: jsonHeaders,
    body: {
      ...getBuyerInfo(state),
      creditCardInfo: buildPurchaseCardInfo(data, billingInfoValues),
      excursionCartItems: confirmedGuests,
    },
  }),
  waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  ...purchaseEpicDefaults,
});

const shoppingPurchasePath = fillPath("/shopping/v1.0.0/companyCode/:fleetCode/purchase", { fleetCode: FLEET_CODE });

/**
 * Buys a spa treatment or reserves a table, and charges the guest's card. For the cart, see `purchaseCartItemsEpic`.
 */
const purchaseCartItem = createApiEpic({
  name: "purchaseCartItem",
  triggeringActions: [purchasePreCruiseCartItem, purchasePreCruiseDiningCart],
  type: "postJson",
  apiPath: shoppingPurchasePath,
  apiOptions: ({ data, billingInfoValues, items }, state) => ({
    headers: jsonHeaders,
    body: {
      ...getBuyerInfo(state),
      creditCardInfo: buildPurchaseCardInfo(data, billingInfoValues),
      cartItems: items,
      excursionCartItems: [],
    },
  }),
  waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  ...purchaseEpicDefaults,
});

/** Reserves a table at an à la carte restaurant. No card is charged, because guests pay on board. */
const aLaCartePurchase = createApiEpic({
  name: "aLaCartePurchase",
  triggeringActions: [aLaCartePurchaseAction],
  type: "postJson",
  apiPath: shoppingPurchasePath,
  apiOptions: ({ payload }, state) => ({
    headers: jsonHeaders,
    body: { ...getBuyerInfo(state), cartItems: payload.items },
  }),
  ...purchaseEpicDefaults,
});

// Completed purchases

const purchasesEpicOptions = {
  apiPath: (_action: unknown, state: RootState) => getPurchasesPath(state),
  options: { filter: (_action: unknown, state: RootState) => selectUserIsPreCruise(state) },
  successActionCreator: (reply: Parameters<typeof populatePreCruiseSchedule>[0]) => populatePreCruiseSchedule(reply),
};

/** Loads the booking's purchases, at most once every five minutes. After a purchase, `force` bypasses this throttle. */
const fetchPurchases = createApiEpic({
  ...purchasesEpicOptions,
  name: "fetchPurchases",
  triggeringActions: [loginSuccess, fetchPurchasesAction],
  // Retry once, because the purchases are the only source of the guest's plans before the voyage.
  options: {
    ...purchasesEpicOptions.options,
    retries: 1,
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_MINUTES_MS, lastPathOnly: true },
  },
  waitingIdentifier: fetchPurchasesAction.type,
});

/**
 * Loads the purchases when the guest returns to the app, because other guests on the booking may have bought something.
 * Runs in the background, without a spinner.
 */
const refreshPurchasesEpic = createApiEpic({
  ...purchasesEpicOptions,
  name: "refreshPurchases",
  triggeringActions: [appResume],
  // If another request loads the purchases first, cancel this one, because its response may be outdated.
  cancellingActions: [populatePreCruiseSchedule],
  waitingIdentifier: "purchasing/refreshPurchases",
});

const requestExcursionRefund = createApiEpic({
  name: "requestExcursionRefund",
  triggeringActions: [startShorexBookingCancellation],
  type: "postJson",
  apiPath: fillPath("/shopping/v1.0.0/companyCode/:companyCode/refund", { companyCode }),
  apiOptions: ({ guestItemIds }, state) => ({
    headers: jsonHeaders,
    body: {
      bookingNumber: selectNextBooking(state)?.bookingNumber,
      shoppingRefund: { itemType: "EXCURSION", guestItemIds },
    },
  }),
  waitingIdentifier: ACTION_TYPES.START_SHOREX_BOOKING_CANCELLATION,
  ...purchaseEpicDefaults,
});

/** Requests a card payment session. The operator's server creates it at the payment gateway. */
const getGatewayInfoEpic = createApiEpic({
  name: "getGatewayInfoEpic",
  triggeringActions: [appResume, loginSuccess, refreshShip, getGatewayInfo],
  apiPath: fillPath("/commerce/v1.0.0/gateway/companyCode/:companyCode", { companyCode }),
  options: {
    filter: (_action, state) => selectIsAuthenticated(state) && selectNetworkState(state) !== NETWORK_STATES.SHIP,
  },
  waitingIdentifier: getGatewayInfo.type,
  successActionCreator: (info: GatewayInfo) => saveGatewayInformation(info),
});

/** Loads the gift offer announced in an inbox message, unless the offer is already loaded. */
const getOfferData = createApiEpic({
  name: "getOfferData",
  triggeringActions: [offersActions.fetchOfferData],
  apiPath: ({ payload }) => fillPath("/guest/v1.0.0/offer/:offerId", { offerId: payload }),
  options: {
    filter: ({ payload }, state) =>
      !selectOffers(state).some(({ offerId, offerTitle }) => offerTitle && offerId === payload),
    // Throttle each offer separately. Otherwise, an offer that the guest opens right after another would stay empty.
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS },
  },
  successActionCreator: (offer: SurpriseOffer) => offersActions.fetchOfferSuccess(offer),
  failureActionCreator: (error, _state, { payload }) => offersActions.fetchOfferFailure({ error, offerId: payload }),
});

export const calls = [
  addItemToCartEpic,
  getCartEpic,
  refreshCartEpic,
  removeItemFromCartEpic,
  purchaseCartItemsEpic,
  purchasePreCruiseExcursion,
  purchaseCartItem,
  aLaCartePurchase,
  fetchPurchases,
  refreshPurchasesEpic,
  requestExcursionRefund,
  getGatewayInfoEpic,
  getOfferData,
];
