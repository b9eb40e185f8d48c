import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { forEachKey } from "#net/forEachKey";
import { getParty, getUserItinerarySuccess, loginSuccess, resetItinerary } from "#state/actions/account";
import { precruiseToOnShipNoMatch } from "#state/actions/app";
import { getPreCruiseExcursionsAction, getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPorts, refreshCruiseItinerary, updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectCruiseBookings, selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipCode } from "#state/selectors/ship";
import type { ItineraryDayRecord } from "#state/shapes/account";
import type { ContentResults } from "#state/shapes/content";
import { fetchBookingItinerary, getUserItineraryFailure, updateCruiseItinerary } from "../actions";
import { summarizeBookingItinerary } from "../model/summarizeBookingItinerary";
import { bookingItinerariesActions, portsActions } from "../reducers";

const { THIRTY_SECONDS_MS, TWO_MINUTES_MS } = TIME_CONSTANTS;

const isOn = (state: RootState, network: "SHIP" | "CLOUD") => selectNetworkState(state) === NETWORK_STATES[network];

/** The guest's own days, with those of a land tour. Only the ship knows them. */
const userItineraryCall = {
  apiPath: (_action: unknown, state: RootState) =>
    fillPath("/guest/v1.0.0/user/:fidelioId/itinerary", { fidelioId: selectPrincipal(state) }),
  waitingIdentifier: WAITING_FOR.GET_USER_ITINERARY,
  successActionCreator: (days: ItineraryDayRecord[]) => getUserItinerarySuccess(days),
  failureActionCreator: (error: unknown) => getUserItineraryFailure(error),
};
const canAskForUserItinerary = (_action: unknown, state: RootState) =>
  !!selectPrincipal(state) && !!selectShipCode(state) && isOn(state, "SHIP");

const getUserCruiseItinerary = createApiEpic({
  ...userItineraryCall,
  name: "getUserCruiseItinerary",
  triggeringActions: [loginSuccess, getParty],
  options: { filter: canAskForUserItinerary },
});

const getUserCruiseItineraryEpicThrottled = createApiEpic({
  ...userItineraryCall,
  name: "getUserCruiseItineraryEpicThrottled",
  triggeringActions: [refreshCruiseItinerary],
  options: { filter: canAskForUserItinerary, throttle: { time: TWO_MINUTES_MS } },
});

const SHIP_ITINERARY = "/shipinfo/v1.0.0/shipItinerary";

const shipItineraryCall = {
  /** Of the ship's voyage now; ashore of the one that a guest has booked whom no ship knows yet. */
  apiPath: (action: { type: string }, state: RootState) => {
    const booking = selectNextBooking(state);
    const asksForShip = !!selectPrincipal(state) || precruiseToOnShipNoMatch.match(action) || isOn(state, "SHIP");
    if (!booking || asksForShip) return SHIP_ITINERARY;
    const { sailDate: from, disembarkationDate: to } = booking;
    return SHIP_ITINERARY + fillPath("?from=:from&to=:to", { from, to });
  },
  waitingIdentifier: WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
  successActionCreator: (days: ItineraryDayRecord[], state: RootState) => [
    updateCruiseItinerary(days),
    !!selectNextBooking(state) && isOn(state, "CLOUD") && resetItinerary(),
  ],
};
const hasBookings = (state: RootState) => selectCruiseBookings(state).length > 0;
/**
 * The bookings of who is signed in ashore are asked for by their number, also while the phone looks for its network: the
 * days that the ship has now would be those of others.
 */
const isAuthenticatedAshore = (state: RootState) =>
  selectUserFeatureState(state) === FEATURE_STATES.AUTHENTICATED || selectUserIsPreCruise(state);

const getShipItineraryEpic = createApiEpic({
  ...shipItineraryCall,
  name: "getShipItineraryEpic",
  triggeringActions: [updateActiveShip, loginSuccess, precruiseToOnShipNoMatch],
  options: {
    filter: (_action, state) => (isOn(state, "SHIP") || hasBookings(state)) && !isAuthenticatedAshore(state),
  },
});

const getShipItineraryEpicThrottled = createApiEpic({
  ...shipItineraryCall,
  name: "getShipItineraryEpicThrottled",
  triggeringActions: [refreshCruiseItinerary],
  options: {
    filter: (_action, state) =>
      isOn(state, "SHIP") || (hasBookings(state) && !!selectShipCode(state) && !isAuthenticatedAshore(state)),
    throttle: { time: TWO_MINUTES_MS },
  },
});

const bookingItineraryPath = (bookingNumber?: string) =>
  fillPath("/shipinfo/shipItinerary/companyCode/:companyCode/bookingNumber/:bookingNumber", {
    companyCode: FLEET_CODE,
    bookingNumber,
  });

const getPreCruiseItinerary = createApiEpic({
  name: "getPreCruiseItinerary",
  triggeringActions: [loginSuccess, getPreCruiseItineraryAction],
  apiPath: (_action, state) => bookingItineraryPath(selectNextBooking(state)?.bookingNumber),
  options: {
    filter: (_action, state) => !!selectNextBooking(state) && isOn(state, "CLOUD"),
    throttle: { throttleUrlTime: THIRTY_SECONDS_MS },
  },
  waitingIdentifier: getPreCruiseItineraryAction.type,
  successActionCreator: (days: ItineraryDayRecord[]) => [updateCruiseItinerary(days), getPreCruiseExcursionsAction()],
});

/** Cards ask for several bookings, and ports, in one turn. */
const fetchBookingItineraryEpic = forEachKey(
  createApiEpic({
    name: "fetchBookingItineraryEpic",
    triggeringActions: [fetchBookingItinerary],
    apiPath: ({ payload }) => bookingItineraryPath(payload),
    options: { filter: ({ payload }) => !!payload },
    successActionCreator: (days: ItineraryDayRecord[], _state, { payload: bookingNumber }) =>
      bookingItinerariesActions.fetchBookingItinerarySuccess({ bookingNumber, ...summarizeBookingItinerary(days) }),
  }),
  (action) => (fetchBookingItinerary.match(action) ? action.payload : undefined),
);

const fetchPortsEpic = forEachKey(
  createContentEpic({
    name: "fetchPorts",
    triggeringActions: [fetchPorts],
    contentPath: ({ payload }, _state, { anchorSearch }) => anchorSearch({ type: "ports", query: `id:${payload}` }),
    successActionCreator: (answer: ContentResults, _state, { payload }) =>
      portsActions.portsDataSuccess({ ...answer, query: answer.query ?? `id:${payload}` }),
  }),
  (action) => (fetchPorts.match(action) ? action.payload : undefined),
);

export const calls = [
  getUserCruiseItinerary,
  getUserCruiseItineraryEpicThrottled,
  getShipItineraryEpic,
  getShipItineraryEpicThrottled,
  getPreCruiseItinerary,
  fetchBookingItineraryEpic,
  fetchPortsEpic,
];
