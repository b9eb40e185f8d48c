import { map } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { hasNoResponse } from "#core/isDefiniteFailure";
import { NETWORK_STATES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { getSchedulePath } from "#net/getSchedulePath";
import { shipJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { diningReservationFailure, diningReservationSuccessOnship } from "#state/actions/dining";
import { forceScheduleRefresh } from "#state/actions/events";
import { routerPush, routerReplace } from "#state/actions/router";
import { makeReservationPending } from "#state/actions/tickets";
import type { RootState } from "#state/RootState";
import { diningErrorMessage } from "#state/rules/bookingErrorMessages";
import { findRestaurantForScheduleItem } from "#state/rules/dining";
import { findScheduleItem } from "#state/rules/findScheduleItems";
import { selectPrincipal } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { DiningItem, PartyMember, ReservationTicket, ScheduleDay } from "#state/types/account";
import { toSubmitErrorAction } from "#ui/forms/toSubmitErrorAction";
import { startDiningReservation } from "../actions";
import { selectReservesWithXDining, selectUserId } from "../selectors";

type ReservationAction = ReturnType<typeof startDiningReservation>;

/** Returns the action that opens the confirmation page, or false if the guest has already left the form. */
function getOpenConfirmationAction(
  open: typeof routerPush,
  state: RootState,
  reservation: ReservationAction,
  response: unknown,
) {
  const { type: _, ...action } = reservation;
  const path = fillPath("/dining/:key/confirm", { key: action.restaurantKey });
  return isStillOnTriggerPage(reservation, state) && open(path, { action, response });
}

const toReservationErrorAction = (reservation: ReservationAction, state: RootState, error: unknown) =>
  toSubmitErrorAction(reservation, state, reservation.form ?? FORM_NAMES.RESERVE_DINING, error);

/**
 * Emits the reservation's id if the guests' schedule contains the reservation. Used when the response to a reservation
 * request is lost.
 */
function findReservationId(
  { restaurantKey, time }: ReservationAction,
  guests: string[],
  state: RootState,
  { getJson }: EpicDependencies,
) {
  const isSameReservation = (item: DiningItem) =>
    findRestaurantForScheduleItem(selectRestaurants(state), item).restaurantKey === restaurantKey &&
    +parseIsoUtc(`${item.date?.slice(0, 10)}T${item.time}`) === +parseIsoUtc(time);
  return getJson(getSchedulePath(state)).pipe(
    map((days) => findScheduleItem(days as ScheduleDay[], guests, isSameReservation)?.id),
  );
}

const makeDiningReservation = createApiEpic({
  name: "makeDiningReservation",
  triggeringActions: [startDiningReservation],
  type: "postJson",
  apiPath: (_action, state) =>
    fillPath("/dining/v1.0.0/user/:principal/reservation", { principal: selectPrincipal(state) }),
  apiOptions: ({ date, mealPeriod, restaurantCode, selectedGuests = [], time }, state) => ({
    headers: shipJsonHeaders,
    body: {
      additionalGuests: selectedGuests.filter((id) => id !== selectPrincipal(state)),
      date: parseIsoUtc(date).toFormat("yLLdd"),
      mealPeriod,
      restaurant: restaurantCode,
      time: parseIsoUtc(time).toFormat("HH:mm"),
    },
  }),
  options: { filter: (_action, state) => !selectReservesWithXDining(state) },
  waitingIdentifier: WAITING_FOR.DINING_RESERVATION,
  lostReply: (action, state, dependencies) =>
    findReservationId(action, action.selectedGuests ?? [], state, dependencies).pipe(
      map((reservationID) => !!reservationID && { reservationID }),
    ),
  successActionCreator: (reply: Partial<ReservationTicket> & { reservationID?: string | number }, state, action) => [
    reply.reservationID
      ? diningReservationSuccessOnship({ ...action, reservationID: reply.reservationID })
      : makeReservationPending({ reservationTicket: reply as ReservationTicket }),
    getOpenConfirmationAction(routerPush, state, action, reply),
  ],
  failureActionCreator: (error, state, action) => [
    toReservationErrorAction(action, state, diningErrorMessage(error)),
    diningReservationFailure({ error, restaurantCode: action.restaurantCode, restaurantKey: action.restaurantKey }),
    // Load the schedule, because someone else in the party may have reserved a table.
    forceScheduleRefresh(),
  ],
});

const makeXDiningReservation = createApiEpic({
  name: "makeXDiningReservation",
  triggeringActions: [startDiningReservation],
  type: "postJson",
  apiPath: (_action, state) =>
    fillPath("/dining/v2.0.0/reservation?fidelioId=:principal", { principal: selectPrincipal(state) }),
  apiOptions: ({ restaurantCode, restaurantKey, selectedParty = [], time, wheelchairs }, state) => ({
    headers: shipJsonHeaders,
    body: {
      account: selectUserId(state),
      guests: selectedParty.map(({ userID }: PartyMember) => userID),
      partySize: selectedParty.length,
      venueCode: restaurantCode ?? restaurantKey,
      dateTime: parseIsoUtc(time).toFormat("yyyyMMddHHmm"),
      bookingType: "RESERVATION",
      wheelchairs,
    },
  }),
  options: {
    // Send the request even without a connection: it fails, and the form shows the reason. If this filter dropped the
    // request, nothing would happen. Ashore, the form's button is disabled.
    filter: (_action, state) => selectReservesWithXDining(state) && selectNetworkState(state) !== NETWORK_STATES.CLOUD,
  },
  waitingIdentifier: WAITING_FOR.DINING_RESERVATION,
  lostReply: (action, state, dependencies) => {
    const guests = (action.selectedParty ?? []).map(({ userID }) => userID);
    return findReservationId(action, guests, state, dependencies).pipe(
      map((bookingId) => !!bookingId && { bookingId }),
    );
  },
  successActionCreator: (reply: { bookingId?: string | number }, state, action) => {
    const reservationID = reply.bookingId;
    return [
      diningReservationSuccessOnship({ ...action, reservationID }),
      getOpenConfirmationAction(routerReplace, state, action, { ...reply, reservationID }),
    ];
  },
  failureActionCreator: (error, state, action) => [
    toReservationErrorAction(action, state, hasNoResponse(error) ? appMessages.tableMayBeReserved : error),
    // Load the schedule, because someone else in the party may have reserved a table.
    forceScheduleRefresh(),
  ],
});

export const calls = [makeDiningReservation, makeXDiningReservation];
