import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { loginSuccess } from "#state/actions/account";
import { appResume } from "#state/actions/app";
import { cartActions } from "#state/actions/cart";
import { populatePreCruiseSchedule } from "#state/actions/events";
import {
  shorexBookingCancellationFailure,
  shorexBookingCancellationSuccess,
  startShorexBookingCancellation,
} from "#state/actions/excursions";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  getGatewayInfo,
  purchasePreCruiseCartItem,
  purchasePreCruiseCartItemError,
  purchasePreCruiseCartItemSuccess,
  purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
  purchasePreCruiseExcursionSuccess,
  saveGatewayInformation,
} from "#state/actions/purchases";
import { routerPush, routerReplace, type Target } from "#state/actions/router";
import { refreshShip } from "#state/actions/ship";
import { startWaitingFor } from "#state/actions/waiting";
import type { GatewayInfo, RootState } from "#state/RootState";
import { selectAuthToken, selectIsAuthenticated, selectUserDetails } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsInShorex72HourWindow, selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsSailing } from "#state/selectors/featureState";
import type { CartDetails, CartItemRef } from "#state/shapes/cart";
import type { ConfirmedPurchase } from "#state/shapes/purchases";
import { purchaseCard } from "./model/cardPayment";
import { trackAddToCartFailure, trackCheckoutFailure } from "./trackFailure";

const companyCode = FLEET_CODE;
const jsonType = { "Content-Type": "application/json" };
const jsonHeaders = { "Client-Id": "mobile", ...jsonType };

const bookingNumberOf = (state: RootState) => selectNextBooking(state)?.bookingNumber;
/** What is sold before a voyage is kept with its booking. */
const hasBooking = (_action: unknown, state: RootState) => !!selectNextBooking(state);

const pathOf = ({ router }: RootState) => router.location?.pathname;

/** In the payment page's own place: going back must not lead to a card form with what is paid. */
const openConfirmation = (state: RootState, target: Target) =>
  pathOf(state) === "/purchase" ? routerReplace(target) : routerPush(target);
const confirm = (state: RootState, purchase: ConfirmedPurchase) =>
  openConfirmation(state, { pathname: "/purchase/confirm", state: purchase });

// The cart

const addItemToCartEpic = createApiEpic({
  name: "addItemToCartEpic",
  triggeringActions: [cartActions.addItemToCart],
  type: "postJson",
  apiPath: (_action, state) =>
    fillPath("/shopping/v1.0.0/companyCode/:companyCode/cart/addItems/bookingNumber/:bookingNumber", {
      companyCode,
      bookingNumber: bookingNumberOf(state),
    }),
  apiOptions: ({ payload }) => ({ headers: jsonHeaders, body: payload.data }),
  options: { filter: hasBooking },
  // The mark opens the panel that tells of the addition; an epic takes it away.
  successActionCreator: (reply: { itemList?: CartItemRef[] }, _state, { payload }) => [
    startWaitingFor(cartActions.addItemToCartSuccess.type),
    cartActions.addItemToCartSuccess(reply),
    routerPush(payload.redirectUrl),
  ],
  failureActionCreator: (error, state, { payload: { form, data } }) => {
    trackAddToCartFailure(error, state, form, data);
    return formActions.stopSubmit(form, { _error: error });
  },
});

const getCartEpic = createApiEpic({
  name: "getCartEpic",
  triggeringActions: [
    cartActions.addItemToCartSuccess,
    cartActions.getCart,
    cartActions.purchaseCartItemsSuccess,
    cartActions.removeItemFromCartSuccess,
  ],
  apiPath: (_action, state) =>
    fillPath("/shopping/v1.0.0/companyCode/:companyCode/cart/bookingNumber/:bookingNumber", {
      companyCode,
      bookingNumber: bookingNumberOf(state),
    }),
  options: {
    filter: (_action, state) =>
      selectIsInShorex72HourWindow(state) || (!!selectNextBooking(state) && !selectIsSailing(state)),
    delayWhen: (_action, state) => !!selectAuthToken(state),
    // Each change brings other sums: a guest who adds and removes within seconds must not see the former ones.
    throttle: { time: 300 },
  },
  waitingIdentifier: cartActions.getCart.type,
  successActionCreator: (cart: CartDetails) => cartActions.getCartSuccess(cart),
});

const removeItemFromCartEpic = createApiEpic({
  name: "removeItemFromCartEpic",
  triggeringActions: [cartActions.removeItemFromCart],
  type: "postJson",
  apiPath: ({ payload }, state) =>
    fillPath(
      "/shopping/v1.0.0/companyCode/:companyCode/cart/removeItems/bookingNumber/:bookingNumber/?itemIds=:itemIds",
      { companyCode, bookingNumber: bookingNumberOf(state), itemIds: payload },
    ),
  apiOptions: { headers: jsonHeaders },
  // For each item by itself: the guest may empty the cart as fast as the servers answer.
  options: { filter: hasBooking, throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS } },
  successActionCreator: (reply: unknown, _state, { payload }) => [
    cartActions.removeItemFromCartSuccess(reply),
    cartActions.removeItemFromItemList(payload),
  ],
});

const purchaseCartItemsEpic = createApiEpic({
  name: "purchaseCartItemsEpic",
  triggeringActions: [cartActions.purchaseCartItems],
  type: "postJson",
  apiPath: fillPath("/shopping/v1.0.0/companyCode/:companyCode/checkout", { companyCode }),
  apiOptions: ({ payload }) => ({ headers: jsonHeaders, body: payload.data }),
  options: { filter: hasBooking },
  successActionCreator: (reply: unknown, state, { payload }) => [
    cartActions.purchaseCartItemsSuccess(reply),
    openConfirmation(state, payload.confirmReturn),
  ],
  failureActionCreator: (error, state, { payload: { form } }) => {
    trackCheckoutFailure(error, state, form);
    return formActions.stopSubmit(form, { _error: error });
  },
});

// Single purchases

const buyer = (state: RootState) => {
  const { userName, firstName, lastName } = selectUserDetails(state);
  return {
    bookingNumber: bookingNumberOf(state),
    userContactInfo: { emailAddr: userName, firstName, lastName },
    userId: userName,
  };
};

const purchasePreCruiseExcursion = createApiEpic({
  name: "purchasePreCruiseExcursion",
  triggeringActions: [purchasePreCruiseExcursionAction],
  type: "postJson",
  apiPath: fillPath("/excursions/v1.0.0/tour/companyCode/:companyCode/purchase", { companyCode }),
  apiOptions: (action, state) => ({
    headers: jsonType,
    body: {
      ...buyer(state),
      creditCardInfo: purchaseCard(action.data, action.billingInfoValues),
      excursionCartItems: action.confirmedGuests,
    },
  }),
  waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  successActionCreator: (response: object, state, action) => {
    const { excursion, confirmedGuests, totalPrice, surchargeAmount } = action;
    return [
      purchasePreCruiseExcursionSuccess(response),
      formActions.destroy(FORM_NAMES.BILLING_INFO),
      confirm(state, {
        type: "shorex",
        payload: { response, excursion, confirmedGuests, totalPrice, surchargeAmount },
      }),
    ];
  },
  failureActionCreator: (error) => formActions.stopSubmit(FORM_NAMES.MASTERCARD_PAYMENT, { _error: error }),
});

const shoppingPath = fillPath("/shopping/v1.0.0/companyCode/:fleetCode/purchase", { fleetCode: FLEET_CODE });

/** A treatment or a table, paid by card. */
const purchaseCartItem = createApiEpic({
  name: "purchaseCartItem",
  triggeringActions: [purchasePreCruiseCartItem, purchasePreCruiseDiningCart],
  type: "postJson",
  apiPath: shoppingPath,
  apiOptions: (action, state) => ({
    headers: jsonType,
    body: {
      ...buyer(state),
      creditCardInfo: purchaseCard(action.data, action.billingInfoValues),
      cartItems: action.items,
      excursionCartItems: [],
    },
  }),
  waitingIdentifier: WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  successActionCreator: (response: object, state, action) => {
    const { confirmedGuests, totalPrice } = action;
    const purchase: ConfirmedPurchase = purchasePreCruiseCartItem.match(action)
      ? {
          type: "spa",
          payload: {
            response,
            treatment: action.treatment,
            prospectiveTreatment: action.prospectiveTreatment,
            confirmedGuests,
            totalPrice,
          },
        }
      : {
          type: "dining",
          payload: {
            response,
            restaurant: action.restaurant,
            prospectiveRestaurant: action.prospectiveRestaurant,
            confirmedGuests,
            totalPrice,
            quantity: action.items[0]?.quantity,
          },
        };
    return [purchasePreCruiseCartItemSuccess(response), confirm(state, purchase)];
  },
  failureActionCreator: (error) => [
    purchasePreCruiseCartItemError(),
    formActions.stopSubmit(FORM_NAMES.MASTERCARD_PAYMENT, { _error: error }),
  ],
});

/** A table where the guest pays on board for what is ordered. */
const aLaCartePurchase = createApiEpic({
  name: "aLaCartePurchase",
  triggeringActions: [aLaCartePurchaseAction],
  type: "postJson",
  apiPath: shoppingPath,
  apiOptions: ({ payload }, state) => ({
    headers: jsonType,
    body: { ...buyer(state), cartItems: payload.items },
  }),
  successActionCreator: (response: object, state, { payload }) => {
    const { confirmedGuests, items, restaurant, prospectiveRestaurant } = payload;
    return [
      purchasePreCruiseCartItemSuccess(response),
      confirm(state, {
        type: "dining",
        payload: {
          response,
          restaurant,
          prospectiveRestaurant,
          confirmedGuests,
          totalPrice: 0,
          quantity: items[0]?.quantity,
        },
      }),
    ];
  },
  failureActionCreator: (error) => [
    purchasePreCruiseCartItemError(),
    formActions.stopSubmit(FORM_NAMES.RESERVE_DINING, { _error: error }),
  ],
});

// What was bought

const purchases = {
  apiPath: (_action: unknown, state: RootState) =>
    fillPath("/shopping/v1.0.0/companyCode/:companyCode/purchases/bookingNumber/:bookingNumber", {
      companyCode,
      bookingNumber: bookingNumberOf(state),
    }),
  waitingIdentifier: fetchPurchasesAction.type,
  successActionCreator: (reply: Parameters<typeof populatePreCruiseSchedule>[0]) => populatePreCruiseSchedule(reply),
};
const isPreCruise = (_action: unknown, state: RootState) => selectUserIsPreCruise(state);

/** After each purchase. */
const fetchPurchases = createApiEpic({
  name: "fetchPurchases",
  triggeringActions: [
    loginSuccess,
    purchasePreCruiseCartItemSuccess,
    purchasePreCruiseExcursionSuccess,
    shorexBookingCancellationSuccess,
    cartActions.purchaseCartItemsSuccess,
  ],
  options: { filter: isPreCruise },
  ...purchases,
});

/** When a screen shows them. */
const throttledFetchPurchases = createApiEpic({
  name: "throttledFetchPurchases",
  triggeringActions: [fetchPurchasesAction],
  options: { filter: isPreCruise, throttle: { time: TIME_CONSTANTS.FIVE_MINUTES_MS } },
  ...purchases,
});

/** From which page each cancellation was sent. */
const cancellationPages = new WeakMap<object, string | undefined>();

const requestExcursionRefund = createApiEpic({
  name: "requestExcursionRefund",
  triggeringActions: [startShorexBookingCancellation],
  type: "postJson",
  apiPath: fillPath("/shopping/v1.0.0/companyCode/:companyCode/refund", { companyCode }),
  apiOptions: ({ guestItemIds }, state) => ({
    headers: jsonType,
    body: { bookingNumber: bookingNumberOf(state), shoppingRefund: { itemType: "EXCURSION", guestItemIds } },
  }),
  waitingIdentifier: ACTION_TYPES.START_SHOREX_BOOKING_CANCELLATION,
  onStartEffect: (action, state) => cancellationPages.set(action, pathOf(state)),
  successActionCreator: (response: unknown, state, action) => {
    const { cancelledGuests, excursion, guestItemIds, totalRefund } = action;
    const page = pathOf(state);
    return [
      shorexBookingCancellationSuccess(response),
      formActions.reset(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST),
      page === cancellationPages.get(action) &&
        routerReplace(`${page}/confirmation`, { response, cancelledGuests, excursion, guestItemIds, totalRefund }),
    ];
  },
  failureActionCreator: (error) => [
    shorexBookingCancellationFailure(error),
    formActions.stopSubmit(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST, { _error: error }),
  ],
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

export const calls = [
  addItemToCartEpic,
  getCartEpic,
  removeItemFromCartEpic,
  purchaseCartItemsEpic,
  purchasePreCruiseExcursion,
  purchaseCartItem,
  aLaCartePurchase,
  fetchPurchases,
  throttledFetchPurchases,
  requestExcursionRefund,
  getGatewayInfoEpic,
];
