import { DateTime } from "luxon";
import { map } from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { byBrand } from "#brand/theme/byBrand";
import { ACTION_TYPES } from "#core/actionTypes";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FORM_NAMES } from "#core/formNames";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { getSchedulePath } from "#net/getSchedulePath";
import { shipJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { appResume, appStart, precruiseToOnShipNoMatch } from "#state/actions/app";
import { crewPopulateUserSchedule } from "#state/actions/crew";
import {
  activityChipsActions,
  forceScheduleRefresh,
  getOpeningHours,
  populateUserSchedule,
  startRefreshAllEvents,
  startScheduleRefresh,
  throttledScheduleRefresh,
} from "#state/actions/events";
import { routerPush } from "#state/actions/router";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { findScheduleItem } from "#state/rules/findScheduleItems";
import { selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipCode, selectShipDateTime } from "#state/selectors/ship";
import type { EventItem, ScheduleDay } from "#state/types/account";
import type { ContentRecord, OpeningHours } from "#state/types/content";
import type { CruiseEvent } from "#state/types/ship";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  cancelXDiningEvent,
  refreshAllEventsFailure,
  refreshAllEventsSuccess,
  reserveXDiningEvent,
  scheduleRefreshFailure,
} from "./actions";
import { getUpcomingDateRange, getVoyageDateRange } from "./eventsDateRange";
import { isGuestKnownOnShip, calls as myEventCalls } from "./myEvents/api";
import { eventActivitiesActions, fetchActivityChipsSuccess, getOpeningHoursSuccess } from "./reducers";

/** Returns the id of the guest selected by the crew, if the action contains one. */
const getCrewSelectedGuestId = (action: { type: string; principal?: string | null }) => action.principal;

/**
 * Loads everything that the guest has reserved or saved for the voyage. `forceScheduleRefresh` creates the first of the
 * triggering actions. `scheduleRefreshTriggerEpic` dispatches it, too, e.g. after `startScheduleRefresh`.
 */
const getUserSchedule = createApiEpic({
  name: "getUserSchedule",
  triggeringActions: [
    throttledScheduleRefresh,
    ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
    ACTION_TYPES.CREW_GET_ADDITONAL_PARTY_SUCCESS,
    precruiseToOnShipNoMatch,
  ],
  apiPath: (action, state) => getSchedulePath(state, getCrewSelectedGuestId(action) ?? undefined),
  options: {
    // Don't load the ship's schedule before the voyage. It would replace the guest's plans, which come from their
    // purchases until then.
    filter: (action, state) =>
      !!(getCrewSelectedGuestId(action) ?? (!selectUserIsPreCruise(state) && selectPrincipal(state))),
    throttle: { throttleUrlTime: true },
  },
  waitingIdentifier: WAITING_FOR.GET_USER_SCHEDULE,
  successActionCreator: (days: ScheduleDay[], _state, action) =>
    getCrewSelectedGuestId(action) ? crewPopulateUserSchedule(days) : populateUserSchedule(days),
  failureActionCreator: scheduleRefreshFailure,
});

/**
 * Whether the guest can see the ship's events. While connected to the cloud, only signed-in guests with an id on the
 * ship can see them.
 */
export function canSeeEvents(state: RootState) {
  if (selectNetworkState(state) !== NETWORK_STATES.CLOUD) return true;
  const featureState = selectUserFeatureState(state);
  const isSignedIn = featureState === FEATURE_STATES.AUTHENTICATED || featureState === FEATURE_STATES.OFF_SHIP_AUTH;
  return isSignedIn && !!selectPrincipal(state);
}

/** Returns the first and last dates of the events to load. */
const getEventsDateRange = byBrand({ QMR: getUpcomingDateRange, VRX: getVoyageDateRange, LKQ: getVoyageDateRange });

/** Loads the ship's events. */
const eventsRefresh = createApiEpic({
  name: "eventsRefresh",
  triggeringActions: [startRefreshAllEvents, precruiseToOnShipNoMatch],
  apiPath: (_action, state) => {
    const now = selectShipDateTime(state) ?? DateTime.utc();
    const booking = selectNetworkState(state) === NETWORK_STATES.SHIP ? null : selectNextBooking(state);
    const days = getEventsDateRange(now, selectItinerary(state), booking);
    return days ? fillPath("/events/v1.0.0/event?fromDate=:fromDate&toDate=:toDate", days) : "/events/v1.0.0/event";
  },
  options: {
    filter: (_action, state) =>
      canSeeEvents(state) && (selectNetworkState(state) !== NETWORK_STATES.CLOUD || !!selectShipCode(state)),
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_MINUTES_MS },
  },
  waitingIdentifier: ACTION_TYPES.EVENTS_REFRESH,
  successActionCreator: (events: CruiseEvent[]) => [
    refreshAllEventsSuccess(events),
    eventActivitiesActions.refreshEventsSuccess(events),
  ],
  failureActionCreator: refreshAllEventsFailure,
});

/**
 * Returns the actions that reload the schedule. `startScheduleRefresh` waits for the ship's network, so on other
 * networks `forceScheduleRefresh` is needed as well.
 */
const getScheduleRefreshActions = (state: RootState) => [
  startScheduleRefresh(),
  selectNetworkState(state) !== NETWORK_STATES.SHIP && forceScheduleRefresh(),
];

/** Loads the schedule and emits the guests' seat reservation for an event, or undefined if there is none. */
const findSeatReservation = (
  isMatch: (entry: EventItem) => boolean,
  guestIds: string[],
  state: RootState,
  { getJson }: Pick<EpicDependencies, "getJson">,
) =>
  getJson(getSchedulePath(state)).pipe(
    map((days) =>
      findScheduleItem(
        days as ScheduleDay[],
        guestIds,
        (entry, type) => type === SCHEDULE_ITEM_TYPES.XDINING_EVENT && isMatch(entry),
      ),
    ),
  );

interface SeatReservation {
  bookingId?: string | number;
  tableNumbers?: (string | number)[] | null;
}

/** Reserves seats at a ticketed event. */
const makeXDiningEventReservation = createApiEpic({
  name: "makeXDiningEventReservation",
  triggeringActions: [reserveXDiningEvent],
  type: "postJson",
  apiPath: (_action, state) =>
    fillPath("/myEvents/v1.0.0/xdining/event?fidelioId=:principal", { principal: selectPrincipal(state) }),
  apiOptions: ({ payload: { eventId, guestInfo, partySize, wheelchairs } }, state) => ({
    headers: shipJsonHeaders,
    body: {
      account: selectPrincipal(state),
      bookingType: "RESERVATION",
      eventId,
      guests: guestInfo.map(({ userID }) => userID),
      partySize,
      wheelchairs,
    },
  }),
  options: {
    filter: (action, state) => !!selectFeatureFlags(state).EVENT_TICKETING && isGuestKnownOnShip(action, state),
  },
  lostReply: ({ payload: { eventId, guestInfo } }, state, dependencies) => {
    const guestIds = guestInfo.map(({ userID }) => userID);
    return findSeatReservation(({ event }) => event?.id === eventId, guestIds, state, dependencies).pipe(
      map((entry) => entry && { bookingId: entry.id, tableNumbers: entry.inventoryIds }),
    );
  },
  successActionCreator: (response: SeatReservation, state, action) => [
    isStillOnTriggerPage(action, state) &&
      routerPush("/purchase/confirm", { type: "event", payload: { ...action.payload, response } }),
    ...getScheduleRefreshActions(state),
  ],
  failureActionCreator: (error, state, action) => [
    toSubmitErrorAction(action, state, FORM_NAMES.RESERVE_EVENT, error),
    forceScheduleRefresh(),
  ],
});

const cancelXDiningEventReservation = createApiEpic({
  name: "cancelXDiningEventReservation",
  triggeringActions: [cancelXDiningEvent],
  type: "deleteJson",
  apiPath: ({ payload: { bookingId } }, state) => {
    const principal = selectPrincipal(state);
    return fillPath("/myEvents/v1.0.0/xdining/event/user/:userId/bookingId/:bookingId/?fidelioId=:principal", {
      userId: principal,
      bookingId,
      principal,
    });
  },
  apiOptions: { headers: shipJsonHeaders },
  options: { filter: isGuestKnownOnShip },
  lostReply: ({ payload: { bookingId } }, state, dependencies) =>
    // The booking id is enough to find the reservation, so the list of guests is empty.
    findSeatReservation(({ id }) => String(id) === String(bookingId), [], state, dependencies).pipe(
      map((entry) => !entry),
    ),
  successActionCreator: (_reply, state) => getScheduleRefreshActions(state),
  failureActionCreator: ({ status }) => [
    // A 404 means that the seats have already been cancelled, e.g. by a companion.
    status !== 404 && openErrorToastMessage(intl.formatMessage(appMessages.errorRemovingToMyItinerary)),
    forceScheduleRefresh(),
  ],
});

const fetchActivityChips = createContentEpic({
  name: "fetchActivityChips",
  triggeringActions: [appStart, appResume, activityChipsActions.fetchActivityChips],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "activityChips" }),
  waitingIdentifier: activityChipsActions.fetchActivityChips.type,
  successActionCreator: ({ results }: { results?: ContentRecord[] }) => fetchActivityChipsSuccess(results),
});

/** Loads the opening hours of the ship's venues. */
const fetchOpeningHours = createContentEpic({
  name: "fetchOpeningHours",
  triggeringActions: [getOpeningHours],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ root: selectShipCode(state) ?? brandAssetFolder, type: "hours" }),
  // Retry twice, because the opening hours page is empty without this data.
  options: { retries: 2 },
  successActionCreator: ({ results }: { results: OpeningHours[] }) => getOpeningHoursSuccess(results),
});

export const calls = [
  getUserSchedule,
  eventsRefresh,
  ...myEventCalls,
  makeXDiningEventReservation,
  cancelXDiningEventReservation,
  ...byBrand({ QMR: [fetchActivityChips], VRX: [fetchActivityChips], LKQ: [] }),
  fetchOpeningHours,
];
