import { map } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { hasNoResponse } from "#core/isDefiniteFailure";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { shipJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { loginSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { fetchOrderingStatus } from "#state/actions/dining";
import { routerReplace } from "#state/actions/router";
import { updateActiveShip } from "#state/actions/ship";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectAuthToken, selectCurrentUser, selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import type { ServiceOrder } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";
import type { Amenity, BasketItem, VenueOrder } from "#state/types/venues";
import {
  fetchAtYourServiceConfigAction,
  fetchAtYourServiceConfigSuccess,
  getAmenitiesList,
  getOrderStatus,
  requestAmenities,
  updateOrderStatus,
  venueCreateOrder,
  venueCreateOrderSuccess,
} from "./actions";
import { preventDuplicateOrders } from "./preventDuplicateOrders";
import {
  amenitiesActions,
  fetchOrdersAction,
  fetchOrdersSuccess,
  guestOrderActions,
  orderErrorActions,
  venuesActions,
} from "./reducers";
import { selectCurrentOrders } from "./selectors";
import { type AvailabilityToggle, addMissingItemIds, type VenueRecord } from "./venues/venueRules";

const isOnShipNetwork = (_action: unknown, state: RootState) => selectNetworkState(state) === NETWORK_STATES.SHIP;
const isGuestKnown = (_action: unknown, state: RootState) => !!selectCurrentUser(state);

/**
 * Disables the throttle. If it skipped a request, a new order could be missing from the list, or an open venue could be
 * shown as closed.
 */
const noThrottle = { time: 0 };

/** Returns the guest data that the kitchen and the service desk need for an order. */
const getOrderingGuest = (state: RootState) => {
  const { cabin, firstName, lastName } = selectCurrentUser(state) ?? {};
  return { fidelioId: selectPrincipal(state), cabin, firstName, lastName };
};

// Venues and services

const fetchAtYourServiceConfig = createContentEpic({
  name: "fetchAtYourServiceConfig",
  triggeringActions: [appResume, appStart, fetchAtYourServiceConfigAction, updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ type: "atYourService", query: `id:${selectShipCode(state)?.toLowerCase()},data.active:true` }),
  options: {
    delayWhen: (_action, state) => !!selectShipCode(state),
    // The store only contains the data of the last ship. If the guest's ship soon changes back, load its data again.
    throttle: { lastPathOnly: true },
  },
  waitingIdentifier: fetchAtYourServiceConfigAction.type,
  successActionCreator: ({ results }: { results: ContentRecord[] }) => fetchAtYourServiceConfigSuccess(results),
});

const fetchOrderingVenues = createContentEpic({
  name: "fetchOrderingVenues",
  triggeringActions: [appResume, appStart, fetchOrderingStatus, loginSuccess],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "venues" }),
  waitingIdentifier: fetchOrderingStatus.type,
  successActionCreator: ({ results }: { results: VenueRecord[] }, _state, _action, { generateUUID }) => [
    venuesActions.fetchOrderingVenueSuccess(addMissingItemIds(results, generateUUID)),
    venuesActions.fetchOpenStatus(),
  ],
});

const hasOpenVenue = ({ app }: RootState) => Object.values(app.ordering.venues).some(({ id, active }) => id && active);

/**
 * Loads which venues and items are open. Until then, everything counts as closed. The request is normally sent after
 * the venues have loaded. `fetchOrderingStatus` also triggers it directly, in case the throttle skips the request for
 * the venues. Once a venue is open, this isn't necessary, and would only show a spinner.
 */
const openStatus = createApiEpic({
  name: "openStatus",
  triggeringActions: [fetchOrderingStatus, venuesActions.fetchOpenStatus, getAmenitiesList],
  apiPath: "/order/v1.0.0/orderToggles",
  options: {
    filter: (action, state) => !fetchOrderingStatus.match(action) || !hasOpenVenue(state),
    delayWhen: isOnShipNetwork,
    throttle: noThrottle,
    retries: 2,
  },
  // The ordering pages wait for this name. Don't share it with other calls: the first one to end would end the wait, and
  // open venues would be shown as closed.
  waitingIdentifier: venuesActions.fetchOpenStatus.type,
  successActionCreator: (toggles: AvailabilityToggle[]) => venuesActions.fetchOpenStatusSuccess(toggles),
});

const createFetchAmenitiesEpic = (
  name: string,
  serviceType: "delivery" | "pickup" | "service",
  store: (amenities: Amenity[]) => ReturnType<(typeof amenitiesActions)[keyof typeof amenitiesActions]>,
) =>
  createContentEpic({
    name,
    triggeringActions: [getAmenitiesList, updateActiveShip],
    contentPath: (_action, _state, { anchorSearch }) =>
      anchorSearch({ type: "ordering", query: `data.serviceType:${serviceType},data.active:true` }),
    options: { filter: isOnShipNetwork },
    waitingIdentifier: getAmenitiesList.type,
    successActionCreator: ({ results }: { results: Amenity[] }) => store(results),
  });

// The guest's orders

const getOrdersPath = (state: RootState) =>
  fillPath("/order/v1.0.0/companyCode/:companyCode?fidelioId=:principal", {
    companyCode: FLEET_CODE,
    principal: selectPrincipal(state),
  });

/** Reads the guest's orders from the response, which may be empty if there are none. */
const parseVenueOrders = (reply: unknown): VenueOrder[] => (Array.isArray(reply) ? reply : []);

/** Loads the guest's orders from the venues. */
const guestOrders = createApiEpic({
  name: "guestOrders",
  triggeringActions: [fetchOrdersAction],
  apiPath: (_action, state) => getOrdersPath(state),
  options: {
    filter: (_action, state) => !!selectPrincipal(state) && !!selectAuthToken(state),
    throttle: noThrottle,
  },
  successActionCreator: (reply) => fetchOrdersSuccess(parseVenueOrders(reply)),
});

const parseServiceOrders = (reply: unknown) => (reply as { serviceOrders?: ServiceOrder[] }).serviceOrders ?? [];

const ORDER_STATUS_PATH = "/servicerequest/v1.0.0/status";
const getOrderStatusRequestOptions = (state: RootState) => ({
  headers: shipJsonHeaders,
  body: { fidelioId: selectPrincipal(state) },
});

/** Loads the guest's in-room orders. */
const orderStatus = createApiEpic({
  name: "orderStatus",
  triggeringActions: [getOrderStatus],
  type: "postJson",
  apiPath: ORDER_STATUS_PATH,
  apiOptions: (_action, state) => getOrderStatusRequestOptions(state),
  options: { filter: (_action, state) => !!selectPrincipal(state), triggeredBy: "app", throttle: noThrottle },
  successActionCreator: (reply) => updateOrderStatus(parseServiceOrders(reply)),
});

// New orders

type OrderAction = ReturnType<typeof venueCreateOrder | typeof requestAmenities>;

const getOrderConfirmationAction = (state: RootState, action: OrderAction, page?: object) =>
  isStillOnTriggerPage(action, state)
    ? routerReplace(action.payload.successUrl, page)
    : openSuccessToastMessage(appMessages.orderConfirmationHeader.defaultMessage);

/**
 * Returns the message for a failed order. If the response was lost, the ship may have received the order, so the
 * message doesn't simply ask the guest to try again.
 */
const getOrderErrorMessage = (error: ApiError) =>
  hasNoResponse(error) ? appMessages.orderMayHaveArrived : appMessages.orderAmenitiesError;

/** Returns an error toast if the guest has left the page. Otherwise, the page's form shows the error. */
const getErrorToastAfterLeaving = (error: ApiError, state: RootState, action: OrderAction) =>
  !isStillOnTriggerPage(action, state) && openErrorToastMessage(getOrderErrorMessage(error).defaultMessage);

/** Sends an order to a venue. */
const guestOrderResource = createApiEpic({
  name: "guestOrderResource",
  triggeringActions: [venueCreateOrder],
  type: "postJson",
  apiPath: fillPath("/order/:version/companyCode/:companyCode/create", {
    version: "v1.0.0",
    companyCode: FLEET_CODE,
  }),
  apiOptions: ({ payload: { order, venue } }, state) => ({
    headers: shipJsonHeaders,
    body: { ...getOrderingGuest(state), ...order, ...venue },
  }),
  options: { filter: isGuestKnown },
  successActionCreator: (response: { id: string | number }, state, action) => {
    const { order, venue } = action.payload;
    return [
      venueCreateOrderSuccess(response),
      getOrderConfirmationAction(state, action, { order, response }),
      guestOrderActions.resetGuestOrder({ venueId: venue.deptId ?? "", items: order.items as BasketItem[] }),
    ];
  },
  failureActionCreator: (error, state, action) => [
    // If the venue has closed or items are no longer available, `OrderErrorDialog` shows this error.
    orderErrorActions.saveError({ _error: error }),
    formActions.stopSubmit(FORM_NAMES.VENUE_ORDER_DETAILS, {
      _error: hasNoResponse(error) ? appMessages.orderMayHaveArrived : error,
    }),
    getErrorToastAfterLeaving(error, state, action),
  ],
});

type OrderContent = Pick<VenueOrder, "deptId" | "items">;
const placeVenueOrderEpic = preventDuplicateOrders<OrderContent, VenueOrder>(guestOrderResource, {
  idOf: ({ id }) => id,
  describe: ({ deptId, items = [] }) => {
    const lines = items.map(({ name, quantity, addOns = [], notes }) =>
      [quantity, name, ...addOns.map(({ itemAddOnName }) => itemAddOnName), notes?.trim()].filter(Boolean).join(" "),
    );
    // Compare in lower case, because the ship may return the venue's id with different capitalization.
    return [deptId, ...lines.sort()].join("\n").toLowerCase();
  },
  isDone: ({ statusDesc }) => statusDesc === "COMPLETE",
  select: ({ app }) => app.ordering.orders,
  fetch: ({ getJson }, state) => getJson(getOrdersPath(state)).pipe(map(parseVenueOrders)),
});

/** Sends an in-room order. */
const orderAmenities = createApiEpic({
  name: "orderAmenities",
  triggeringActions: [requestAmenities],
  type: "postJson",
  apiPath: "/servicerequest/v1.0.0/order",
  apiOptions: ({ payload: { amenities } }, state) => ({
    headers: shipJsonHeaders,
    body: { ...getOrderingGuest(state), serviceRequest: amenities },
  }),
  options: { filter: isGuestKnown },
  waitingIdentifier: WAITING_FOR.ORDER_AMENITIES,
  successActionCreator: (_reply, state, action) => [
    formActions.destroy(FORM_NAMES.PICKUP_AMENITIES),
    formActions.destroy(FORM_NAMES.DELIVERY_AMENITIES),
    formActions.destroy(FORM_NAMES.SERVICE_REQUEST_AMENITIES),
    formActions.destroy(FORM_NAMES.ORDERING),
    getOrderConfirmationAction(state, action, action.payload.amenityBools),
  ],
  failureActionCreator: (error, state, action) => [
    formActions.stopSubmit(FORM_NAMES.ORDERING, { _error: getOrderErrorMessage(error) }),
    getErrorToastAfterLeaving(error, state, action),
  ],
});

const placeAmenityOrderEpic = preventDuplicateOrders<Pick<ServiceOrder, "serviceRequest">, ServiceOrder>(
  orderAmenities,
  {
    idOf: ({ serviceOrderId = "" }) => serviceOrderId,
    describe: ({ serviceRequest = "" }) => serviceRequest.trim(),
    isDone: ({ statusDescription = "" }) => ["Closed", "Voided"].includes(statusDescription),
    select: selectCurrentOrders,
    fetch: ({ postJson }, state) =>
      postJson(ORDER_STATUS_PATH, getOrderStatusRequestOptions(state)).pipe(map(parseServiceOrders)),
  },
);

export const calls = [
  fetchAtYourServiceConfig,
  fetchOrderingVenues,
  openStatus,
  createFetchAmenitiesEpic("amenitiesDelivery", "delivery", amenitiesActions.updateAmenitiesDelivery),
  createFetchAmenitiesEpic("amenitiesPickup", "pickup", amenitiesActions.updateAmenitiesPickup),
  createFetchAmenitiesEpic("amenitiesServiceRequest", "service", amenitiesActions.updateAmenitiesServiceRequest),
  guestOrders,
  orderStatus,
  placeVenueOrderEpic,
  placeAmenityOrderEpic,
];
