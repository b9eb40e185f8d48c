import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, shipHeaders } from "#net/headers";
import {
  editContactInfoSuccess,
  fetchBookingVoyageAction,
  getParty,
  getPartyFail,
  getPartySuccess,
  getPrecruisePartyAction,
  getPrecruisePartySuccess,
  loginSuccess,
  refreshToken,
  refreshUserData,
} from "#state/actions/account";
import { appResume, appStart, updateFeatureState, voyageChangeReset } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { authTypeFull, selectAuthType, selectPrincipal, selectTollardId } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import type { BookingVoyageGuest, PartyMember, UserRecord } from "#state/types/account";
import { getPrecruisePartyFailure } from "../actions";
import { fetchBookingVoyageActionSuccess } from "../reducers";
import { isSyncRestart, onBookingSyncSuccess } from "./onBookingSyncSuccess";

/** Reloads the guest's data and all bookings from the booking system. */
const refreshUserCruiseBookings = createApiEpic({
  name: "refreshUserCruiseBookings",
  triggeringActions: [appStart, appResume, editContactInfoSuccess, refreshUserData],
  type: "putJson",
  apiPath: (_action, state) =>
    fillPath("/registration/v2.0.0/companyCode/:fleetCode/syncUserData/tollardId/:tollardId", {
      fleetCode: FLEET_CODE,
      tollardId: selectTollardId(state),
    }),
  apiOptions: { headers: mobileHeaders, withNulls: true },
  options: {
    // Treat an empty response as an error. Otherwise, the guest would seem to have no bookings.
    acceptsNoContent: false,
    filter: (action, state) =>
      !isSyncRestart(action) && selectAuthType(state) === authTypeFull && !!selectTollardId(state),
    triggeredBy: "app",
  },
  waitingIdentifier: refreshUserData.type,
  successActionCreator: (user: UserRecord, state) => onBookingSyncSuccess(user, state),
});

/** Loads the guests on the next booking and their voyage details. */
const fetchBookingVoyage = createApiEpic({
  name: "fetchBookingVoyage",
  triggeringActions: [
    appStart,
    appResume,
    loginSuccess,
    updateNetworkState,
    updateFeatureState,
    fetchBookingVoyageAction,
  ],
  apiPath: (_action, state) => {
    const { bookingNumber, voyageId } = selectNextBooking(state) ?? {};
    return fillPath("/guest/v1.0.0/:bookingNumber/:voyageId/bookingVoyage", { bookingNumber, voyageId });
  },
  options: {
    filter: (_action, state) => selectNetworkState(state) === NETWORK_STATES.CLOUD && !!selectNextBooking(state),
    // Throttle each booking separately. After a sync, the request for the new next booking follows the one for the
    // previous booking within seconds.
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS, lastPathOnly: true },
    retries: 1,
  },
  waitingIdentifier: fetchBookingVoyageAction.type,
  successActionCreator: (guests: BookingVoyageGuest[]) => fetchBookingVoyageActionSuccess(guests),
});

/**
 * Loads the guest's party on board. An empty party means that the token belongs to an earlier voyage and has to be
 * refreshed.
 */
const getPartyEpic = createApiEpic({
  name: "getPartyEpic",
  triggeringActions: [loginSuccess, getParty],
  apiPath: (_action, state) => fillPath("/guest/v1.0.0/user/:fidelioId/party", { fidelioId: selectPrincipal(state) }),
  apiOptions: { headers: shipHeaders },
  options: {
    acceptsNoContent: true,
    filter: (_action, state) => !!selectPrincipal(state),
    // Throttle each guest id separately, because the ship may give the guest a new id right after a sign-in.
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS },
  },
  // A late response for the previous voyage would bring back its party, with the guest's old id and dates.
  cancellingActions: [voyageChangeReset],
  waitingIdentifier: WAITING_FOR.GET_BOOKING_PARTY,
  successActionCreator: (party: PartyMember[] | null, state) =>
    party?.length ? getPartySuccess(party) : refreshToken(selectPrincipal(state)),
  failureActionCreator: (error) => getPartyFail(error),
});

const getPrecruiseParty = createApiEpic({
  name: "getPrecruiseParty",
  triggeringActions: [loginSuccess, getPrecruisePartyAction],
  apiPath: (_action, state) =>
    fillPath("/guest/v1.0.0/companyCode/:companyCode/bookingNumber/:bookingNumber", {
      companyCode: FLEET_CODE,
      bookingNumber: selectNextBooking(state)?.bookingNumber,
    }),
  options: {
    filter: (_action, state) => selectUserIsPreCruise(state),
    throttle: { throttleUrlTime: true, lastPathOnly: true },
  },
  waitingIdentifier: getPrecruisePartyAction.type,
  successActionCreator: (party: PartyMember[]) => getPrecruisePartySuccess(party),
  failureActionCreator: (error) => getPrecruisePartyFailure(error),
});

export const calls = [refreshUserCruiseBookings, fetchBookingVoyage, getPartyEpic, getPrecruiseParty];
