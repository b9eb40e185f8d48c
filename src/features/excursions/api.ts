import { defer, map } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { hasNoResponse } from "#core/isDefiniteFailure";
import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import type { ActionsToDispatch } from "#net/ApiEpicDescriptor";
import { checkTwice } from "#net/checkTwice";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { getSchedulePath } from "#net/getSchedulePath";
import { jsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { appStart } from "#state/actions/app";
import { forceScheduleRefresh } from "#state/actions/events";
import { getPreCruiseExcursionsAction, shorexReservationSuccessOnship } from "#state/actions/excursions";
import { routerPush } from "#state/actions/router";
import { makeReservationPending } from "#state/actions/tickets";
import { createOverlapWarning } from "#state/createOverlapWarning";
import type { RootState } from "#state/RootState";
import { findScheduleItem } from "#state/rules/findScheduleItems";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsInShorex72HourWindow, selectNextBooking } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { ExcursionItem, ReservationTicket, ScheduleDay } from "#state/types/account";
import type { ContentResults } from "#state/types/content";
import type { ExcursionDeparture, ShorexPendingReservation } from "#state/types/excursions";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import {
  endShorexTransaction,
  fetchShorexByDateRange,
  fetchShorexByDateRangeSuccess,
  getShorexByDepartureId,
  populateShorexFromSchedule,
  refreshShorexByDate,
  refreshShorexByDateSuccess,
  refreshShorexFailure,
  refreshShorexSuccess,
  startShorexReservation,
  type TourResponse,
} from "./actions";
import { shorexImagesActions } from "./reducers";

const isBeforeVoyage = (state: RootState) => selectUserFeatureState(state) === FEATURE_STATES.AUTHENTICATED;
const hasUpcomingBooking = (state: RootState) => isBeforeVoyage(state) && !!selectNextBooking(state);

const removeDashes = (isoDate?: string) => isoDate?.replaceAll("-", "");
const fetchTourImages = (tours: readonly TourResponse[]) =>
  shorexImagesActions.fetchShorexImageUrls({ tourIds: tours.map(({ nbrTour }) => String(nbrTour)) });

const getShorexLoadedActions = (shorex: TourResponse[], date = "") => [
  refreshShorexByDateSuccess({ shorex, date }),
  fetchTourImages(shorex),
];

/** Loads a day's excursions. Before the voyage, `getPreCruiseShorexByDateEpic` handles the same action. */
const getShorexByDateEpic = createApiEpic({
  name: "getShorexByDateEpic",
  triggeringActions: [refreshShorexByDate],
  apiPath: ({ payload }, state) => {
    const accountId = selectPrincipal(state);
    const path = fillPath("/excursions/v1.0.0/tour?serviceDate=:date", { date: removeDashes(payload.date) });
    return accountId ? path + fillPath("&accountId=:accountId", { accountId }) : path;
  },
  options: {
    filter: ({ payload }, state) => !!payload.date && !isBeforeVoyage(state),
    throttle: { throttleUrlTime: true },
  },
  waitingIdentifier: WAITING_FOR.SHOREX_REFRESH,
  // Ignore the response if the app has switched to a future voyage. Before a voyage, departures have different ids.
  successActionCreator: (tours: TourResponse[], state, { payload }) =>
    isBeforeVoyage(state) ? undefined : getShorexLoadedActions(tours, payload.date),
  failureActionCreator: (error, state) => (isBeforeVoyage(state) ? undefined : refreshShorexFailure(error)),
});

/**
 * Returns the API path for the excursions that can be booked before the voyage. Without `isoDate`, it covers all days.
 */
function getPreCruiseShorexPath(state: RootState, isoDate?: string) {
  const path = fillPath("/excursions/v1.0.0/tour/companyCode/:companyCode/booking/:bookingNumber", {
    companyCode: FLEET_CODE,
    bookingNumber: selectNextBooking(state)?.bookingNumber,
  });
  const query = [
    isoDate && fillPath("serviceDate=:date", { date: removeDashes(isoDate) }),
    selectIsInShorex72HourWindow(state) && "withinCutoff=true",
  ];
  return [path, query.filter(Boolean).join("&")].filter(Boolean).join("?");
}

const markAsPreCruise = (tours: TourResponse[]) => tours.map((tour) => ({ ...tour, isPreCruise: true }));

const getPreCruiseShorexByDateEpic = createApiEpic({
  name: "getPreCruiseShorexByDateEpic",
  triggeringActions: [refreshShorexByDate],
  apiPath: ({ payload }, state) => getPreCruiseShorexPath(state, payload.date),
  options: {
    filter: ({ payload }, state) => !!payload.date && hasUpcomingBooking(state),
    // This throttle ends when a request fails, so the guest can retry right away.
    throttle: { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS },
  },
  waitingIdentifier: WAITING_FOR.SHOREX_REFRESH,
  // If the guest has boarded since the request was sent, the response must not replace the ship's excursions.
  successActionCreator: (tours: TourResponse[], state, { payload }) =>
    hasUpcomingBooking(state) ? getShorexLoadedActions(markAsPreCruise(tours), payload.date) : undefined,
  failureActionCreator: (error, state, { payload: { date = "" } }) => {
    if (!hasUpcomingBooking(state)) return undefined;
    // The server responds with 404 if a day has no excursions.
    return error.status === 404 ? refreshShorexByDateSuccess({ shorex: [], date }) : refreshShorexFailure(error);
  },
});

const getPreCruiseExcursions = createApiEpic({
  name: "getPreCruiseExcursions",
  triggeringActions: [getPreCruiseExcursionsAction],
  apiPath: (_action, state) => getPreCruiseShorexPath(state),
  options: { filter: (_action, state) => hasUpcomingBooking(state) },
  waitingIdentifier: getPreCruiseExcursionsAction.type,
  successActionCreator: (tours: TourResponse[], state) =>
    hasUpcomingBooking(state) ? [refreshShorexSuccess(markAsPreCruise(tours)), fetchTourImages(tours)] : undefined,
  failureActionCreator: () => populateShorexFromSchedule({ precruiseCheck: true }),
});

const getShorexByDateRangeEpic = createApiEpic({
  name: "getShorexByDateRangeEpic",
  triggeringActions: [fetchShorexByDateRange],
  apiPath: ({ payload: { fromDate, toDate } }, state) =>
    fillPath("/excursions/v1.0.0/tour?fromDate=:fromDate&toDate=:toDate&accountId=:accountId", {
      fromDate,
      toDate,
      accountId: selectPrincipal(state),
    }),
  options: {
    filter: ({ payload: { fromDate, toDate } }) => !!fromDate && !!toDate,
    throttle: { throttleUrlTime: true },
  },
  // Don't use the waiting flag SHOREX_REFRESH here. Otherwise, a page that is waiting for one day's excursions would
  // stop waiting as soon as this call ends.
  successActionCreator: (tours: TourResponse[]) => fetchShorexByDateRangeSuccess(tours),
  failureActionCreator: refreshShorexFailure,
});

/** Value in `app.waiting` while the request runs. */
export const FETCH_SHOREX_BY_DEPARTURE_ID = "SHOREX_BY_DEPARTURE_ID";

/** Looks up the date of a departure, and then loads the excursions for that day. */
const getShorexByDepartureEpic = createApiEpic({
  name: "getShorexByDepartureEpic",
  triggeringActions: [getShorexByDepartureId],
  apiPath: ({ departureID }) => fillPath("/excursions/v1.0.0/departure/:departureID", { departureID }),
  options: { throttle: { throttleUrlTime: true } },
  waitingIdentifier: FETCH_SHOREX_BY_DEPARTURE_ID,
  successActionCreator: (tour: { excursionDepartures?: ExcursionDeparture | ExcursionDeparture[] }) => {
    // The server returns a single departure as an object instead of an array.
    const departure = [tour.excursionDepartures].flat()[0];
    return departure && refreshShorexByDate({ date: departure.dateDprt });
  },
});

interface BookingResponse extends Partial<ReservationTicket> {
  /** Missing if the response is a ticket, which means that the ship will confirm or reject the booking later. */
  lastTransactionId?: string | number;
  departureID?: string | number;
}

function onBookShorexSuccess(
  reply: BookingResponse,
  state: RootState,
  action: ReturnType<typeof startShorexReservation>,
): ActionsToDispatch {
  const { departureID, dep, selectedGuests = [] } = action;
  const [dateDprt, timeDprt] = dep?.split("T") ?? [];
  const request = {
    idTourDprt: departureID,
    // `hasConflictingExcursion` uses this id to look up the excursion's duration.
    idBlockMgmt: departureID,
    dateDprt,
    timeDprt,
    bookedUsers: selectedGuests.map(({ userId }) => String(userId)),
  } satisfies ExcursionItem;
  return [
    endShorexTransaction(departureID),
    reply.lastTransactionId
      ? shorexReservationSuccessOnship({ departureID, request })
      : makeReservationPending({ reservationTicket: { ...(reply as ReservationTicket), request } }),
    // On the ship's network, `shorexReservationSuccessOnship` already triggers a reload of the schedule.
    !!reply.lastTransactionId && selectNetworkState(state) !== NETWORK_STATES.SHIP && forceScheduleRefresh(),
    // Don't navigate if the guest has left the booking form since the request.
    isStillOnTriggerPage(action, state) && routerPush(fillPath("/shorex/:departureID/confirm", { departureID })),
    createOverlapWarning(state, dep, reply.departureID ?? departureID ?? "", reply),
  ];
}

/** Whether the schedule contains the requested excursion for all guests who were selected. */
export function isInSchedule(
  { departureID, selectedGuests = [] }: ShorexPendingReservation,
  schedule: readonly ScheduleDay[],
) {
  const guestIds = selectedGuests.map(({ userId }) => String(userId));
  return !!findScheduleItem(schedule, guestIds, ({ idTourDprt }) => String(idTourDprt) === String(departureID));
}

const bookShorexEpic = createApiEpic({
  name: "bookShorexEpic",
  triggeringActions: [startShorexReservation],
  type: "postJson",
  apiPath: ({ departureID }, state) =>
    fillPath("/excursions/v1.0.0/user/:principal/tour/:departureID", {
      principal: selectPrincipal(state),
      departureID,
    }),
  apiOptions: ({ selectedGuests: guests, transactionId }) => ({
    headers: { ...jsonHeaders, "Client-Id": "nativeShip" },
    body: { guests, transactionId },
  }),
  waitingIdentifier: WAITING_FOR.BOOK_SHOREX,
  lostReply: (request, state, { getJson }) => {
    const findBooking = () =>
      getJson(getSchedulePath(state)).pipe(
        // Any id will do, because `onBookShorexSuccess` only checks whether there is one.
        map((days) => isInSchedule(request, days as ScheduleDay[]) && { lastTransactionId: "found" }),
      );
    return checkTwice(defer(findBooking));
  },
  successActionCreator: onBookShorexSuccess,
  failureActionCreator: (error, state, action) => [
    toSubmitErrorAction(
      action,
      state,
      FORM_NAMES.BOOK_NOW,
      hasNoResponse(error) ? appMessages.excursionMayBeBooked : error,
    ),
    // If the ship has rejected the booking, the next attempt needs a new transaction id. After a 5xx status without a
    // `secondaryStatusCode`, the ship may still have made the booking.
    ((error.status ?? 500) < 500 || !!error.data?.secondaryStatusCode) && endShorexTransaction(action.departureID),
    // Reload the schedule, because another member of the party may have booked this excursion on their own device.
    forceScheduleRefresh(),
  ],
});

const IMAGE_SEARCH_PARAMS = { type: "shorexImage", hydrate: false, pagesize: 1000 };

interface ImageSearchResponse extends ContentResults {
  page?: { offset: number; pageSize: number; total: number };
}
const getNextOffset = ({ page }: ImageSearchResponse) =>
  page?.pageSize && page.offset + page.pageSize < page.total ? page.offset + page.pageSize : undefined;

const fetchShorexImageUrls = createContentEpic({
  name: "fetchShorexImageUrls",
  triggeringActions: [shorexImagesActions.fetchShorexImageUrls],
  contentPath: ({ payload: { tourIds, offset } }, _state, { anchorSearch }) =>
    anchorSearch({
      ...IMAGE_SEARCH_PARAMS,
      offset,
      query: `(${[...tourIds]
        .sort()
        .map((id) => `name:${id}`)
        .join(",")})`,
    }),
  options: { filter: ({ payload }) => payload.tourIds.length > 0 },
  successActionCreator: (page: ImageSearchResponse, _state, { payload: { tourIds } }) => {
    const offset = getNextOffset(page);
    // A call must not trigger itself, so `fetchNextImagesEpic` dispatches `next`.
    const next = offset && shorexImagesActions.fetchShorexImageUrls({ tourIds, offset, force: true });
    return [
      shorexImagesActions.fetchShorexImageUrlsSuccess(page.results, next || undefined),
      !next && shorexImagesActions.settleShorexImages({ tourIds }),
    ];
  },
  failureActionCreator: (_error, _state, { payload }) => shorexImagesActions.settleShorexImages(payload),
});

const fetchShorexFallbackImageUrls = createContentEpic({
  name: "fetchShorexFallbackImageUrls",
  triggeringActions: [appStart, shorexImagesActions.fetchFallbackShorexImageUrls],
  contentPath: (action, _state, { anchorSearch }) =>
    anchorSearch({
      ...IMAGE_SEARCH_PARAMS,
      offset: "payload" in action ? action.payload?.offset : undefined,
      query: "data.fallback:true",
    }),
  waitingIdentifier: shorexImagesActions.fetchFallbackShorexImageUrls.type,
  successActionCreator: (page: ImageSearchResponse, _state, action) => {
    const offset = getNextOffset(page);
    const next = offset && shorexImagesActions.fetchFallbackShorexImageUrls({ offset, force: true });
    const isFirstPage = !("payload" in action && action.payload?.offset);
    return shorexImagesActions.fetchFallbackShorexImageUrlsSuccess(page.results, isFirstPage, next || undefined);
  },
});

export const calls = [
  getShorexByDateEpic,
  getPreCruiseShorexByDateEpic,
  getPreCruiseExcursions,
  getShorexByDateRangeEpic,
  getShorexByDepartureEpic,
  bookShorexEpic,
  fetchShorexImageUrls,
  fetchShorexFallbackImageUrls,
];
