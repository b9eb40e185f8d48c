import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { runEpicPerKey } from "#net/runEpicPerKey";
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
import type { ItineraryDayRecord } from "#state/types/account";
import type { ContentResults } from "#state/types/content";
import { fetchBookingItinerary, getUserItineraryFailure, updateCruiseItinerary } from "../actions";
import { bookingItinerariesActions, portsActions } from "../reducers";
import { summarizeBookingItinerary } from "./summarizeBookingItinerary";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS, TWO_MINUTES_MS } = TIME_CONSTANTS;

const isOnNetwork = (state: RootState, network: "SHIP" | "CLOUD") =>
  selectNetworkState(state) === NETWORK_STATES[network];

/**
 * Options for loading the guest's own itinerary, which includes land tours. It is only available from the ship's
 * server.
 */
const userItineraryEpicOptions = {
  apiPath: (_action: unknown, state: RootState) =>
    fillPath("/guest/v1.0.0/user/:fidelioId/itinerary", { fidelioId: selectPrincipal(state) }),
  waitingIdentifier: WAITING_FOR.GET_USER_ITINERARY,
  successActionCreator: (days: ItineraryDayRecord[]) => getUserItinerarySuccess(days),
  failureActionCreator: (error: unknown) => getUserItineraryFailure(error),
};
const canFetchUserItinerary = (_action: unknown, state: RootState) =>
  !!selectPrincipal(state) && !!selectShipCode(state) && isOnNetwork(state, "SHIP");

const getUserCruiseItinerary = createApiEpic({
  ...userItineraryEpicOptions,
  name: "getUserCruiseItinerary",
  triggeringActions: [loginSuccess, getParty],
  // Throttle each guest id separately, because the ship may give the guest a new id right after a sign-in.
  options: { filter: canFetchUserItinerary, throttle: { throttleUrlTime: FIVE_SECONDS_MS } },
});

const getUserCruiseItineraryEpicThrottled = createApiEpic({
  ...userItineraryEpicOptions,
  name: "getUserCruiseItineraryEpicThrottled",
  triggeringActions: [refreshCruiseItinerary],
  options: { filter: canFetchUserItinerary, throttle: { throttleUrlTime: TWO_MINUTES_MS } },
});

const SHIP_ITINERARY_PATH = "/shipinfo/v1.0.0/shipItinerary";

const shipItineraryEpicOptions = {
  /**
   * Requests the ship's current itinerary. If the guest is ashore and has no id on the ship yet, requests the itinerary
   * for the booking's dates.
   */
  apiPath: (action: { type: string }, state: RootState) => {
    const booking = selectNextBooking(state);
    const needsShipItinerary =
      !!selectPrincipal(state) || precruiseToOnShipNoMatch.match(action) || isOnNetwork(state, "SHIP");
    if (!booking || needsShipItinerary) return SHIP_ITINERARY_PATH;
    const { sailDate: from, disembarkationDate: to } = booking;
    return SHIP_ITINERARY_PATH + fillPath("?from=:from&to=:to", { from, to });
  },
  waitingIdentifier: WAITING_FOR.UPDATE_SHIP_CRUISE_ITINERARY,
  successActionCreator: (days: ItineraryDayRecord[], state: RootState) => [
    updateCruiseItinerary(days),
    // Remove the guest's own itinerary, which can't be updated ashore. Otherwise, it would hide the itinerary that was
    // just loaded (see `selectItinerary`).
    !!selectNextBooking(state) && isOnNetwork(state, "CLOUD") && resetItinerary(),
  ],
};
const hasBookings = (state: RootState) => selectCruiseBookings(state).length > 0;
/**
 * Whether the guest is signed in ashore. Also true while the network is still being detected, if the guest has a voyage
 * ahead. The ship's current itinerary may belong to an earlier voyage, so `getPreCruiseItinerary` loads the itinerary
 * by booking number instead.
 */
const isAuthenticatedAshore = (state: RootState) =>
  selectUserFeatureState(state) === FEATURE_STATES.AUTHENTICATED || selectUserIsPreCruise(state);

const getShipItineraryEpic = createApiEpic({
  ...shipItineraryEpicOptions,
  name: "getShipItineraryEpic",
  triggeringActions: [updateActiveShip, loginSuccess, precruiseToOnShipNoMatch],
  options: {
    filter: (_action, state) => isOnNetwork(state, "SHIP") || (hasBookings(state) && !isAuthenticatedAshore(state)),
  },
});

const getShipItineraryEpicThrottled = createApiEpic({
  ...shipItineraryEpicOptions,
  name: "getShipItineraryEpicThrottled",
  triggeringActions: [refreshCruiseItinerary],
  options: {
    filter: (_action, state) =>
      isOnNetwork(state, "SHIP") || (hasBookings(state) && !!selectShipCode(state) && !isAuthenticatedAshore(state)),
    throttle: { throttleUrlTime: TWO_MINUTES_MS },
  },
});

const getBookingItineraryPath = (bookingNumber?: string) =>
  fillPath("/shipinfo/shipItinerary/companyCode/:companyCode/bookingNumber/:bookingNumber", {
    companyCode: FLEET_CODE,
    bookingNumber,
  });

const getPreCruiseItinerary = createApiEpic({
  name: "getPreCruiseItinerary",
  triggeringActions: [loginSuccess, getPreCruiseItineraryAction],
  apiPath: (_action, state) => getBookingItineraryPath(selectNextBooking(state)?.bookingNumber),
  options: {
    filter: (_action, state) => !!selectNextBooking(state) && isOnNetwork(state, "CLOUD"),
    throttle: { throttleUrlTime: THIRTY_SECONDS_MS, lastPathOnly: true },
  },
  waitingIdentifier: getPreCruiseItineraryAction.type,
  successActionCreator: (days: ItineraryDayRecord[]) => [updateCruiseItinerary(days), getPreCruiseExcursionsAction()],
});

/**
 * Loads the first and last port of a voyage. Each booking has its own throttle, because the home page requests several
 * itineraries in the same tick.
 */
const fetchBookingItineraryEpic = runEpicPerKey(
  createApiEpic({
    name: "fetchBookingItineraryEpic",
    triggeringActions: [fetchBookingItinerary],
    apiPath: ({ payload }) => getBookingItineraryPath(payload),
    options: { filter: ({ payload }) => !!payload },
    successActionCreator: (days: ItineraryDayRecord[], _state, { payload: bookingNumber }) =>
      // A stored itinerary isn't requested again, so don't store an empty one. Its ports may be published later.
      days.length
        ? bookingItinerariesActions.fetchBookingItinerarySuccess({ bookingNumber, ...summarizeBookingItinerary(days) })
        : null,
  }),
  (action) => (fetchBookingItinerary.match(action) ? action.payload : undefined),
);

const fetchPortsEpic = runEpicPerKey(
  createContentEpic({
    name: "fetchPorts",
    triggeringActions: [fetchPorts],
    contentPath: ({ payload }, _state, { anchorSearch }) => anchorSearch({ type: "ports", query: `id:${payload}` }),
    successActionCreator: (reply: ContentResults, _state, { payload }) =>
      portsActions.portsDataSuccess({ ...reply, query: reply.query ?? `id:${payload}` }),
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
