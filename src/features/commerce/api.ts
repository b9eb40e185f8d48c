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
import { selectIsCartAvailable } from "./cart/completeTransaction";
import { reconcileCartItemList } from "./cart/reconcileCartItemList";
import { type RequestedItem, wereItemsAdded } from "./cart/wereItemsAdded";
import { getAddToCartPath, getCartPath, getPurchasesPath, getRemoveFromCartPath } from "./paths";
import { buildCartPurchaseAction } from "./purchases/buildPurchaseAction";
import { buildPurchaseCardInfo } from "./purchases/cardPayment";
import { isPurchaseInDoubt, purchaseEpicDefaults } from "./purchases/purchasesInDoubt";
import { trackAddToCartFailure } from "./trackFailure";

const companyCode = FLEET_CODE;

const hasNextBooking = (_action: unknown, state: RootState) => !!selectNextBooking(state);

// The cart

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
  // The mark opens the panel that tells of the addition; an epic takes it away.
  successActionCreator: (reply: { itemList?: CartItemRef[] }, state, action) => [
    startWaitingFor(cartActions.addItemToCartSuccess.type),
    cartActions.addItemToCartSuccess(reply),
    isStillOnTriggerPage(action, state) && routerPush(action.payload.redirectUrl),
  ],
  failureActionCreator: (error, state, action) => {
    const { form, data } = action.payload;
    trackAddToCartFailure(error, state, form, data);
    // Another phone may have changed the cart.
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
    // The cart on the device went with all the rest.
    voyageChangeReset,
  ],
  apiPath: (_action, state) => getCartPath(state),
  options: {
    filter: (action, state) =>
      (!voyageChangeReset.match(action) || selectUserIsPreCruise(state)) &&
      (selectIsInShorex72HourWindow(state) || (!!selectNextBooking(state) && !selectIsSailing(state))),
    delayWhen: (_action, state) => !!selectAuthToken(state),
    // Each change brings other sums: a guest who adds and removes within seconds must not see the former ones.
    throttle: { time: 300 },
  },
  waitingIdentifier: cartActions.getCart.type,
  successActionCreator: (cart: CartDetails) => cartActions.getCartSuccess(cart),
});

/** Others of the booking may have changed it while the guest was away. Nothing waits for it. */
const refreshCartEpic = createApiEpic({
  name: "refreshCartEpic",
  triggeringActions: [appResume],
  // Each of them brings a newer one.
  cancellingActions: [
    cartActions.addItemToCart,
    cartActions.getCart,
    cartActions.purchaseCartItems,
    cartActions.removeItemFromCart,
  ],
  apiPath: (_action, state) => getCartPath(state),
  options: {
    // A cart whose payment is in doubt must still say what was bought.
    filter: (_action, state) =>
      selectIsCartAvailable(state) && !isPurchaseInDoubt(state, buildCartPurchaseAction(state, "", {})),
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
  // For each item by itself: the guest may empty the cart as fast as the servers answer.
  options: { filter: hasNextBooking, throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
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
  options: { filter: (action, state) => hasNextBooking(action, state) && !isPurchaseInDoubt(state, action) },
});

// Single purchases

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

/** A treatment or a table, paid by card. */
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

/** A table where the guest pays on board for what is ordered. */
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

// What was bought

const purchasesEpicOptions = {
  apiPath: (_action: unknown, state: RootState) => getPurchasesPath(state),
  options: { filter: (_action: unknown, state: RootState) => selectUserIsPreCruise(state) },
  successActionCreator: (reply: Parameters<typeof populatePreCruiseSchedule>[0]) => populatePreCruiseSchedule(reply),
};

/** Anew after each purchase, which forces it; for the pages that show them every five minutes is enough. */
const fetchPurchases = createApiEpic({
  ...purchasesEpicOptions,
  name: "fetchPurchases",
  triggeringActions: [loginSuccess, fetchPurchasesAction],
  // Before the voyage nothing else tells the plans.
  options: {
    ...purchasesEpicOptions.options,
    repeats: 1,
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_MINUTES_MS },
  },
  waitingIdentifier: fetchPurchasesAction.type,
});

/** Others of the booking may have bought something while the guest was away. Nothing waits for it. */
const refreshPurchasesEpic = createApiEpic({
  ...purchasesEpicOptions,
  name: "refreshPurchases",
  triggeringActions: [appResume],
  // What was fetched for a purchase holds it; this answer may be older.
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

/** The session at the card gateway that the operator opens for the guest. */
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

/** A gift that the inbox announces; one that came stays. */
const getOfferData = createApiEpic({
  name: "getOfferData",
  triggeringActions: [offersActions.fetchOfferData],
  apiPath: ({ payload }) => fillPath("/guest/v1.0.0/offer/:offerId", { offerId: payload }),
  options: {
    filter: ({ payload }, state) =>
      !selectOffers(state).some(({ offerId, offerTitle }) => offerTitle && offerId === payload),
    // The guest may open the next one at once.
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
