import type { Action } from "@reduxjs/toolkit";
import { ofType } from "redux-observable";
import { catchError, filter, groupBy, map, merge, mergeMap, of, switchMap, takeUntil, timer } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { NETWORK_STATES, REQUEST_STATUSES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { shipJsonHeaders } from "#net/headers";
import { logout } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { diningReservationFailure, diningReservationSuccessOffship } from "#state/actions/dining";
import { epicError } from "#state/actions/errors";
import { eventReservationFailure, eventReservationSuccess } from "#state/actions/events";
import { shorexReservationFailure, shorexReservationSuccessOffship } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { checkPendingReservation, makeReservationPending } from "#state/actions/tickets";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import type { ScheduleDay } from "#state/types/account";

type CheckReservationAction = ReturnType<typeof checkPendingReservation>;

/** Status of a reservation request that was sent while the guest was ashore. The ship still has to confirm it. */
interface ReservationTicketResponse {
  /** "PENDING" until the ship has responded. */
  status: string;
  responseStatus: { requestStatus: string };
  request: {
    date?: string;
    mealPeriod?: string;
    time?: string;
    restaurant?: string;
    transactionId?: string | number;
  };
  /** Response from the reservation system. */
  response?: { reservationID?: string | number };
  userList?: string[];
  userScheduleForDay?: ScheduleDay;
  /** Ends with the id of the excursion's departure. */
  path?: string;
}

/** Returns the same actions as for a reservation that is confirmed or rejected immediately. */
function toReservationActions(
  action: CheckReservationAction,
  reply: ReservationTicketResponse,
  state: RootState,
  { getIntl }: EpicDependencies,
): Action[] {
  const { id: ticketId, type } = action.reservationTicket;
  const { request, response, responseStatus, userScheduleForDay } = reply;
  const isConfirmed = responseStatus.requestStatus === REQUEST_STATUSES.CONFIRMED;
  const error = { data: { ...response }, status: responseStatus };
  const createTicketError = (context: string, details: object) =>
    epicError(`checkReservationTicket - ${context}`, { action, response: reply, ticketId, ...details });

  if (type === SCHEDULE_FILTERS.DINING) {
    const { date, mealPeriod, time, restaurant: restaurantCode } = request;
    if (!isConfirmed) {
      const failure = diningReservationFailure({ error, restaurantCode, ticketId });
      return [createTicketError("dining", { error, restaurantCode }), failure];
    }
    return [
      diningReservationSuccessOffship({
        date,
        mealPeriod,
        reservationID: response?.reservationID,
        responseStatus,
        restaurantCode,
        selectedGuests: reply.userList,
        ticketId,
        time,
        userScheduleForDay,
      }),
    ];
  }
  if (type === SCHEDULE_FILTERS.EXCURSIONS) {
    const departureID = reply.path?.split("/").pop();
    if (!isConfirmed) {
      const failure = shorexReservationFailure({ departureID, error, response: reply, ticketId });
      return [createTicketError("shorex", { error, departureID }), failure];
    }
    const reservationID = request.transactionId;
    return [
      shorexReservationSuccessOffship({ departureID, reservationID, responseStatus, ticketId, userScheduleForDay }),
    ];
  }
  if (type === SCHEDULE_FILTERS.MYEVENTS) {
    const { formatMessage } = getIntl(state);
    if (!isConfirmed) {
      const message = formatMessage(appMessages.errorAddingToMyItinerary);
      return [
        createTicketError("events", { error }),
        eventReservationFailure({ ticketId }),
        openErrorToastMessage(message),
      ];
    }
    const message = formatMessage(appMessages.addedToMyItinerary);
    return [eventReservationSuccess({ ticketId, userScheduleForDay }), openSuccessToastMessage(message)];
  }
  return [createTicketError("unexpected event type", {})];
}

/** Checks a reservation every half minute until the ship has confirmed or rejected it. */
const checkReservationTicketEpic: AppEpic = (action$, state$, dependencies) => {
  const checkTicketStatus = (action: CheckReservationAction) => {
    const { id } = action.reservationTicket;
    const ended$ = merge(
      action$.pipe(filter(logout.match)),
      state$.pipe(filter(({ account }) => !account.tickets.some((ticket) => ticket.id === id))),
    );
    const nextCheck$ = timer(TIME_CONSTANTS.THIRTY_SECONDS_MS).pipe(
      map(() => action),
      takeUntil(ended$),
    );
    return dependencies.getJson(fillPath("/ticket/v1.0.0/ticket/:id", { id }), { headers: shipJsonHeaders }).pipe(
      map((reply) => {
        const ticket = reply as ReservationTicketResponse;
        const isPending = ticket.status === REQUEST_STATUSES.PENDING;
        return isPending ? undefined : toReservationActions(action, ticket, state$.value, dependencies);
      }),
      catchError(() => of(undefined)),
      // Emit the result after `takeUntil`. One of these actions removes the ticket, and `takeUntil` would then drop the
      // remaining ones.
      takeUntil(ended$),
      switchMap((actions) => actions ?? nextCheck$),
    );
  };
  return action$.pipe(
    filter(checkPendingReservation.match),
    groupBy(({ reservationTicket }) => reservationTicket.id),
    mergeMap((checksOfTicket$) =>
      checksOfTicket$.pipe(
        filter(() => selectNetworkState(state$.value) === NETWORK_STATES.CLOUD),
        switchMap(checkTicketStatus),
      ),
    ),
  );
};

/** Starts checking pending reservations. This is only needed ashore, because on board the ship responds immediately. */
const recheckPendingReservationsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(appStart.type, updateNetworkState.type, makeReservationPending.type),
    filter(() => selectNetworkState(state$.value) === NETWORK_STATES.CLOUD),
    mergeMap(() =>
      state$.value.account.tickets.map((reservationTicket) => checkPendingReservation({ reservationTicket })),
    ),
  );

export const epics = [checkReservationTicketEpic, recheckPendingReservationsEpic];
