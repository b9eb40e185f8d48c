import { filter, map, mergeMap } from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { WAITLIST_STATES, type WaitlistState } from "#core/states";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { shipJsonHeaders } from "#net/headers";
import { cancelXDiningReservation } from "#state/actions/dining";
import { startScheduleRefresh } from "#state/actions/events";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage } from "#state/actions/toasts";
import { doneWaitingFor } from "#state/actions/waiting";
import type { RootState, WaitlistBooking, WaitlistGuest, WaitlistStatus } from "#state/RootState";
import { isRestaurantPath } from "#state/rules/isRestaurantPath";
import { selectPrincipal } from "#state/selectors/account";
import { virtualQueueModalActions } from "#state/slices/modals";
import {
  createWaitlistReservationAction,
  fetchBookingWaitlistStatusAction,
  fetchUserBookingsAction,
  getUserByCabinAndLName,
  getWaitlistStatusAction,
  startWaitlistSubmission,
} from "../actions";
import { selectUserId } from "../selectors";
import { waitlistActions } from "./reducers";
import { findTablePreference, getReadyTableNumber, getSelectedGuestIds } from "./waitlistRules";

const { setBookingStatus, setLoadingBooking, setUserBooking, setWaitlistData, clearUserBooking } =
  virtualQueueModalActions;

/** Waiting flag while the app loads the party's position, after the guest has joined the waitlist. */
const WAITLIST_SUBMISSION = startWaitlistSubmission.type;

const getGeneralErrorMessage = () => intl.formatMessage(appMessages.tryAgainLater);

/**
 * Returns the action that shows a screen of the waitlist dialog. Returns false unless a restaurant's page is open,
 * because only these pages have the dialog.
 */
function getShowScreenAction({ router }: RootState, screen: WaitlistState) {
  const pathname = router.location?.pathname;
  const search = `?virtualQueue=${screen}`;
  return isRestaurantPath(pathname) && routerReplace({ pathname, search }, { ignoreScrollToTop: true });
}

// The server's paths for these calls have no "v" before the version.
const getBookingsPath = (state: RootState) =>
  fillPath("/dining/2.0.0/user/:userId/reservation", { userId: selectUserId(state) });
const getWaitlistStatusPath = (state: RootState, bookingId?: string | number) =>
  fillPath("/dining/2.0.0/user/:userId/waitlistStatus/:bookingId", { userId: selectUserId(state), bookingId });

const toBookings = (reply: unknown): WaitlistBooking[] => (Array.isArray(reply) ? reply : []);

/** Returns the actions that show an error in a toast and, if the request came from a form, in that form. */
const getSubmissionErrorActions = (form: string | undefined, error: unknown, message = getGeneralErrorMessage()) => [
  doneWaitingFor(WAITLIST_SUBMISSION),
  form && formActions.stopSubmit(form, { _error: error }),
  openErrorToastMessage(message),
];

/**
 * First step of joining the waitlist. Next, `createWaitlistReservation` sends the request. Then `getWaitlistStatus`
 * loads the party's position and opens the screen that shows it.
 */
export const startWaitlistSubmissionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(startWaitlistSubmission.match),
    mergeMap(({ payload }) =>
      payload.eventId
        ? [createWaitlistReservationAction(payload)]
        : getSubmissionErrorActions(payload.form, { message: getGeneralErrorMessage() }).filter((action) => !!action),
    ),
  );

const createWaitlistReservation = createApiEpic({
  name: "createWaitlistReservation",
  triggeringActions: [createWaitlistReservationAction],
  type: "postJson",
  apiPath: (_action, state) =>
    fillPath("/dining/v2.0.0/reservation?fidelioId=:principal", { principal: selectPrincipal(state) }),
  apiOptions: ({ payload: { selectedGuests, eventId, tablePreference, adaTable } }, state) => {
    const guests = getSelectedGuestIds(selectedGuests);
    return {
      headers: shipJsonHeaders,
      body: {
        account: selectUserId(state),
        guests,
        partySize: guests.length,
        eventId,
        bookingType: "WAITLIST",
        seatingPreference: findTablePreference(tablePreference).sent,
        wheelchairs: adaTable ? 1 : 0,
      },
    };
  },
  lostReply: ({ payload: { restaurantKey, selectedGuests } }, state, { getJson }) =>
    getJson(getBookingsPath(state)).pipe(
      map((bookings) => {
        const isRequestedBooking = ({ status, passengers = [], ...booking }: WaitlistBooking) =>
          status === "WAITLIST" &&
          booking.restaurantKey === restaurantKey &&
          getSelectedGuestIds(selectedGuests).every((guest) => passengers.includes(guest));
        const booking = toBookings(bookings).find(isRequestedBooking);
        return booking && { bookingId: booking.id };
      }),
    ),
  successActionCreator: (
    { bookingId, tableNumbers }: { bookingId?: string | number; tableNumbers?: (string | number)[] },
    _state,
    { payload },
  ) =>
    bookingId
      ? getWaitlistStatusAction({ ...payload, bookingId, tableNumbers: tableNumbers ?? [] })
      : getSubmissionErrorActions(payload.form, { message: getGeneralErrorMessage() }),
  // Load the bookings, because the party may have joined the waitlist on another device.
  failureActionCreator: (error, _state, { payload }) => [
    ...getSubmissionErrorActions(payload.form, error, error.data?.message),
    fetchUserBookingsAction(),
  ],
});

/**
 * Actions that cancel pending waitlist requests. Otherwise, after the guest has left the waitlist, a late response
 * could show the guest as still waiting.
 */
const LEAVE_WAITLIST_ACTIONS = [cancelXDiningReservation];

/** Loads the party's position after joining the waitlist, and when the screen with the position opens. */
const getWaitlistStatus = createApiEpic({
  name: "getWaitlistStatus",
  triggeringActions: [getWaitlistStatusAction],
  cancellingActions: LEAVE_WAITLIST_ACTIONS,
  apiPath: ({ payload: { bookingId } }, state) => getWaitlistStatusPath(state, bookingId),
  // Don't throttle this call, or the guest might not see the position after joining.
  options: { triggeredBy: "guest" },
  waitingIdentifier: WAITLIST_SUBMISSION,
  successActionCreator: ({ queuePosition, queueRemaining }: WaitlistStatus, state, { payload }) => {
    const { restaurantKey, bookingId, tableNumbers = [], tablePreference, adaTable } = payload;
    const passengers = getSelectedGuestIds(payload.selectedGuests);
    return [
      setWaitlistData({
        action: {
          restaurantKey,
          selectedGuests: passengers,
          tablePreference: findTablePreference(tablePreference).stored,
          wheelchairs: adaTable ? 1 : 0,
        },
        response: { bookingId, tableNumbers, waitlistPosition: queuePosition, estimatedWaitTime: queueRemaining },
      }),
      setUserBooking({ id: bookingId, restaurantKey, passengers, status: "WAITLIST" }),
      setBookingStatus({ queuePosition, queueRemaining }),
      // Without `form`, this is only an update requested by the waitlist screen. Don't open that screen again, because
      // the guest may have closed it.
      payload.form && getShowScreenAction(state, WAITLIST_STATES.ADDED_TO_WAITLIST),
      doneWaitingFor(WAITLIST_SUBMISSION),
    ];
  },
  failureActionCreator: (error, _state, { payload }) => [
    ...getSubmissionErrorActions(payload.form, error),
    fetchUserBookingsAction(),
  ],
});

/** Loads the guest's waitlist entry, or the table if one is ready. */
const fetchUserBookings = createApiEpic({
  name: "fetchUserBookings",
  triggeringActions: [fetchUserBookingsAction],
  cancellingActions: LEAVE_WAITLIST_ACTIONS,
  apiPath: (_action, state) => getBookingsPath(state),
  onStartActionCreator: () => setLoadingBooking(true),
  successActionCreator: (bookings: unknown) => {
    const booking = toBookings(bookings).find(
      (candidate) => candidate.status === "WAITLIST" || getReadyTableNumber(candidate),
    );
    return booking?.id
      ? [setUserBooking(booking), fetchBookingWaitlistStatusAction({ bookingId: booking.id })]
      : [clearUserBooking(), setLoadingBooking(false)];
  },
  failureActionCreator: () => [clearUserBooking(), setLoadingBooking(false)],
});

/** Loads the party's position for the waitlist card on the restaurant's page. */
const fetchBookingWaitlistStatus = createApiEpic({
  name: "fetchBookingWaitlistStatus",
  triggeringActions: [fetchBookingWaitlistStatusAction],
  cancellingActions: LEAVE_WAITLIST_ACTIONS,
  apiPath: ({ payload: { bookingId } }, state) => getWaitlistStatusPath(state, bookingId),
  waitingIdentifier: fetchUserBookingsAction.type,
  successActionCreator: (status: WaitlistStatus, _state, { payload: { isPoll } }) => [
    setBookingStatus(status),
    setLoadingBooking(false),
    // Load the bookings, because the table may be ready.
    isPoll && status.queueRemaining === 0 && fetchUserBookingsAction(),
  ],
  failureActionCreator: ({ status }, _state, { payload: { isPoll } }) => [
    setBookingStatus(null),
    setLoadingBooking(false),
    isPoll && status === 404 && fetchUserBookingsAction(),
  ],
});

const getWaitlistLeftActions = (state: RootState) => [
  startScheduleRefresh(),
  clearUserBooking(),
  getShowScreenAction(state, WAITLIST_STATES.REMOVED_FROM_WAITLIST),
];

/** Removes the guest from the waitlist. */
const cancelXDining = createApiEpic({
  name: "cancelXDining",
  triggeringActions: [cancelXDiningReservation],
  type: "deleteJson",
  apiPath: ({ payload: { bookingId } }, state) =>
    fillPath("/dining/v1.0.0/user/:userId/bookingId/:bookingId/?fidelioId=:principal", {
      userId: selectUserId(state),
      bookingId,
      principal: selectPrincipal(state),
    }),
  lostReply: ({ payload: { bookingId } }, state, { getJson }) =>
    getJson(getBookingsPath(state)).pipe(
      map(
        (bookings) =>
          Array.isArray(bookings) && !toBookings(bookings).some(({ id }) => String(id) === String(bookingId)),
      ),
    ),
  successActionCreator: (_reply, state) => getWaitlistLeftActions(state),
  failureActionCreator: ({ status }, state) =>
    // A 404 means that the booking no longer exists. The party may have left the waitlist on another device, or the
    // table's hold time may have expired.
    status === 404
      ? getWaitlistLeftActions(state)
      : [openErrorToastMessage(getGeneralErrorMessage()), fetchUserBookingsAction()],
});

/** Finds guests from another cabin by cabin number and last name. */
const virtualQueueGetUser = createApiEpic({
  name: "virtualQueueGetUser",
  triggeringActions: [getUserByCabinAndLName],
  apiPath: ({ payload: { cabinId, lastName } }) =>
    fillPath("/guest/v1.0.0/cabin/:cabinId/user/:lastName", { cabinId, lastName }),
  options: { triggeredBy: "guest" },
  successActionCreator: (guests: WaitlistGuest[], _state, { payload: { form } }) => [
    waitlistActions.successGuestValidation(guests),
    formActions.resetSection(FORM_NAMES.WAITLIST, form),
  ],
  failureActionCreator: (error) => waitlistActions.failedGuestValidation(error),
});

export const calls = [
  createWaitlistReservation,
  getWaitlistStatus,
  fetchUserBookings,
  fetchBookingWaitlistStatus,
  cancelXDining,
  virtualQueueGetUser,
];
