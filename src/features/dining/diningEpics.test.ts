import type { Action } from "@reduxjs/toolkit";
import { delay, of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { AnchorSearchQuery } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RequestOptions } from "#net/RequestOptions";
import { cancelXDiningReservation, diningReservationFailure, refreshRestaurantsAction } from "#state/actions/dining";
import { throttledScheduleRefresh } from "#state/actions/events";
import { updateActiveShip } from "#state/actions/ship";
import { openErrorToastMessage } from "#state/actions/toasts";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import {
  fetchBookingWaitlistStatusAction,
  fetchUserBookingsAction,
  populateRestaurants,
  startDiningReservation,
  startWaitlistSubmission,
} from "./actions";
import { epics } from "./epics";
import { diningAndDrinksActions } from "./reducers";
import { waitlistActions, waitlistReducer } from "./waitlist/reducers";
import { validateWaitlistForm } from "./waitlist/validateWaitlistForm";
import { groupGuestsByCabin } from "./waitlist/waitlistRules";
import { formatEstimatedWait, formatOrdinal, formatWaitTime } from "./waitlist/waitTimes";

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-10T12:00Z") }));
afterEach(() => void vi.useRealTimers());

const page = (pathname: string) => ({ location: { pathname, search: "", hash: "" }, previousLocations: [] });

/**
 * Dispatches the action for a guest on board, who then navigates to `pathname`. The server responds after half a
 * second.
 */
async function run(action: Action, responses: Record<string, unknown>, pathname = "/dining/KELVO/reserve") {
  const bodies: unknown[] = [];
  const request = (path: string, options?: RequestOptions) => {
    if (options?.body) bodies.push(options.body);
    const [, response] = Object.entries(responses).find(([part]) => path.includes(part)) ?? [];
    return response instanceof Error ? throwError(() => response) : of(response).pipe(delay(500));
  };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, {
    getJson: request,
    postJson: request,
    deleteJson: request,
  });
  setState(
    (state) =>
      ({
        ...state,
        cruise: { ...initialState.cruise, restaurants: { KELVO: { restaurantKey: "KELVO", display: true } } },
        account: { ...initialState.account, user: { ...initialState.account.user, principal: "1" } },
        router: page("/dining/KELVO/reserve"),
      }) as unknown as RootState,
  );
  dispatch(action);
  setState((state) => ({ ...state, router: page(pathname) }) as RootState);
  // The app may check for 30 seconds whether a lost request has succeeded.
  await vi.advanceTimersByTimeAsync(30_000);
  const isWaitingAction = ({ type }: Action) => /WAITING/.test(type);
  return { bodies, emitted: emitted.map(([, action]) => action).filter((action) => !isWaitingAction(action)) };
}
const getActionTypes = (emitted: Action[]) =>
  emitted.map((action) => {
    const { args } = ((action as { payload?: { args?: [unknown] } }).payload ?? {}) as { args?: [unknown] };
    return args ? JSON.stringify(args[0]) : action.type;
  });

const tableReservation = startDiningReservation({
  ...{
    date: "2026-03-05T00:00:00.000Z",
    time: "2026-03-05T19:05:00.000Z",
    mealPeriod: "DINNER",
    form: "RESERVE_DINING",
  },
  restaurantCode: "K",
  restaurantKey: "KELVO",
  selectedGuests: ["1", "2"],
});

test.each([
  [
    "opens the confirmation page if the ship confirms the table at once",
    { reservationID: 7 },
    "/dining/KELVO/reserve",
    ["DINING_RESERVATION_SUCCESS_ONSHIP", '"/dining/KELVO/confirm"'],
  ],
  [
    "opens the confirmation page if the ship confirms the table later",
    { id: "t", type: "DINING" },
    "/dining/KELVO/reserve",
    ["MAKE_RESERVATION_PENDING", '"/dining/KELVO/confirm"'],
  ],
  [
    "doesn't open the confirmation page if the guest has left the form",
    { reservationID: 7 },
    "/spa",
    ["DINING_RESERVATION_SUCCESS_ONSHIP"],
  ],
  [
    "shows an error if the ship rejects the request",
    Object.assign(new Error("full"), { status: 409 }),
    "/dining/KELVO/reserve",
    ["error/epicError", "form/stopSubmit", "DINING_RESERVATION_FAILURE", throttledScheduleRefresh.type],
  ],
])("a table reservation %s", async (_, response, pathname, expected) => {
  const { bodies, emitted } = await run(tableReservation, { "/reservation": response }, pathname);
  expect(bodies).toEqual([
    { additionalGuests: ["2"], date: "20260305", mealPeriod: "DINNER", restaurant: "K", time: "19:05" },
  ]);
  expect(getActionTypes(emitted)).toEqual(expected);
});

test("handles a content response without a dining page", () => {
  const getContentJson = () => of({});
  const { dispatch, emitted } = createEpicTestStore(epics, { getContentJson, anchorSearch: () => "" });
  dispatch(diningAndDrinksActions.fetchDiningAndDrinks());
  expect(emitted.map(([, action]) => action)).toContainEqual(diningAndDrinksActions.fetchDiningAndDrinksSuccess([]));
});

test("ignores a late list of all restaurants once the guest's ship is known", async () => {
  const anchorSearch = ({ type = "" }) => type;
  const getContentJson = (path: string) => of({ results: [] }).pipe(delay(path.includes("dining") ? 900 : 100));
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getContentJson, anchorSearch });
  dispatch(refreshRestaurantsAction());
  setState((state) => ({ ...state, ship: { ...state.ship, code: "QP" } }));
  await vi.advanceTimersByTimeAsync(1000);
  const lists = emitted.map(([, action]) => action).filter(populateRestaurants.match);
  expect(lists).toEqual([populateRestaurants()]);
});

test("loads a ship's restaurants, menus and wines again when the guest returns from another ship", () => {
  const requests: string[] = [];
  const getContentJson = (path: string) => {
    requests.push(path);
    return of({ results: [] });
  };
  const anchorSearch = ({ type, root, query }: AnchorSearchQuery) => `${type} ${root ?? query?.split(",")[0]}`;
  const { dispatch, setState } = createEpicTestStore(epics, { getContentJson, anchorSearch });
  const visitShip = (code: string) => {
    requests.length = 0;
    setState((state) => ({ ...state, app: { ...state.app, network: "SHIP" }, ship: { ...state.ship, code } }));
    dispatch(updateActiveShip({ code }));
    vi.advanceTimersByTime(10_000);
    return [...requests];
  };
  const firstRequests = visitShip("QP");
  expect(firstRequests).toEqual(["location name:QP", "menu QP", "dininganddrinks id:qp", "wine QP"]);
  visitShip("QS");
  expect(visitShip("QP")).toEqual(firstRequests);
});

test.each([
  ["succeeds if the schedule contains the table for all guests", { passengers: ["1", "2"] }, true],
  ["fails if the schedule contains the table for only one guest", { passengers: ["1"] }, false],
  ["fails if the schedule contains the table at another time", { passengers: ["1", "2"], time: "19:35" }, false],
])("after a lost response, a table reservation %s", async (_, entry, isFound) => {
  const data = [{ id: 7, restaurantKey: "KELVO", date: "2026-03-05T00:00", time: "19:05", ...entry }];
  const { emitted } = await run(tableReservation, {
    "/reservation": new Error("lost"),
    "/schedule": [{ schedule: [{ type: "DINING", data }] }],
  });
  expect(getActionTypes(emitted)).toContain(isFound ? '"/dining/KELVO/confirm"' : "form/stopSubmit");
});

const waitlistRequest = {
  restaurantKey: "MAIN",
  selectedGuests: { guest_1: true, guest_2: false },
  form: "WAITLIST",
  eventId: 5,
};

test("shows a toast if the ship rejects a pending table reservation", () => {
  const { dispatch, emitted } = createEpicTestStore(epics, { getIntl: () => intl });
  dispatch(diningReservationFailure({ error: { status: 500 }, restaurantKey: "KELVO" }));
  dispatch(diningReservationFailure({ error: { status: {}, data: { secondaryStatusCode: "30001" } }, ticketId: "T1" }));
  expect(emitted).toEqual([[0, openErrorToastMessage(appMessages.diningMealSlotFullError.defaultMessage)]]);
});

test("shows the party's position after the guest joins the waitlist", async () => {
  const responses = { waitlistStatus: { queuePosition: 3, queueRemaining: 45 }, reservation: { bookingId: "b" } };
  const { bodies, emitted } = await run(
    startWaitlistSubmission({ ...waitlistRequest, tablePreference: "shared" }),
    responses,
    "/dining/MAIN",
  );
  expect(bodies).toMatchObject([{ guests: ["1"], partySize: 1, seatingPreference: "SHARED", wheelchairs: 0 }]);
  expect(getActionTypes(emitted).at(-1)).toBe('"/dining/MAIN?virtualQueue=ADDED_TO_WAITLIST"');
  expect(emitted).toContainEqual(
    expect.objectContaining({
      payload: {
        action: { restaurantKey: "MAIN", selectedGuests: ["1"], tablePreference: "SHARED", wheelchairs: 0 },
        response: { bookingId: "b", tableNumbers: [], waitlistPosition: 3, estimatedWaitTime: 45 },
      },
    }),
  );
});

const createWaitlistBookings = (restaurantKey: string) => [
  { id: "b", status: "WAITLIST", restaurantKey, passengers: ["1"] },
];
const leave = cancelXDiningReservation({ bookingId: "b" });
test.each<[string, Action, unknown, string]>([
  [
    "joining succeeds if the server has a waitlist booking",
    startWaitlistSubmission(waitlistRequest),
    createWaitlistBookings("MAIN"),
    '"/dining/MAIN?virtualQueue=ADDED_TO_WAITLIST"',
  ],
  [
    "joining fails if the server has no waitlist booking",
    startWaitlistSubmission(waitlistRequest),
    [],
    "OPEN_ERROR_TOAST_MESSAGE",
  ],
  [
    "joining fails if the booking is for another restaurant",
    startWaitlistSubmission(waitlistRequest),
    createWaitlistBookings("SELVANTO"),
    "OPEN_ERROR_TOAST_MESSAGE",
  ],
  [
    "leaving succeeds if the server no longer has the booking",
    leave,
    [],
    '"/dining/MAIN?virtualQueue=REMOVED_FROM_WAITLIST"',
  ],
  [
    "leaving fails if the server still has the booking",
    leave,
    createWaitlistBookings("MAIN"),
    "OPEN_ERROR_TOAST_MESSAGE",
  ],
  [
    "leaving fails if the server still has the booking, with a number as its id",
    cancelXDiningReservation({ bookingId: "17" }),
    [{ id: 17, status: "WAITLIST" }],
    "OPEN_ERROR_TOAST_MESSAGE",
  ],
  ["leaving fails if the bookings can't be loaded", leave, new Error("lost"), "OPEN_ERROR_TOAST_MESSAGE"],
])("after a lost waitlist response, %s", async (_, action, bookings, expected) => {
  const responses = {
    "v2.0.0/reservation": new Error("lost"),
    bookingId: new Error("lost"),
    waitlistStatus: { queuePosition: 3, queueRemaining: 45 },
    "/user/1/reservation": bookings,
  };
  const { emitted } = await run(action, responses, "/dining/MAIN");
  expect(getActionTypes(emitted)).toContain(expected);
});

test.each<[string, object, boolean | undefined, boolean]>([
  ["loads the bookings if the table is ready", { queuePosition: 1, queueRemaining: 0 }, true, true],
  [
    "loads the bookings if the waitlist entry no longer exists",
    Object.assign(new Error("gone"), { status: 404 }),
    true,
    true,
  ],
  ["doesn't load the bookings if the response is lost", new Error("lost"), true, false],
  ["doesn't load the bookings if the table isn't ready", { queuePosition: 1, queueRemaining: 1 }, true, false],
  [
    "doesn't load the bookings if the request isn't from the waitlist card's timer",
    { queuePosition: 1, queueRemaining: 0 },
    undefined,
    false,
  ],
])("updating the waitlist position %s", async (_, response, isPoll, loadsBookings) => {
  const { emitted } = await run(fetchBookingWaitlistStatusAction({ bookingId: "b", isPoll }), {
    waitlistStatus: response,
    reservation: [],
  });
  expect(emitted.some(fetchUserBookingsAction.match)).toBe(loadsBookings);
});

test.each([
  ["without an event id", { ...waitlistRequest, eventId: null }, {}],
  ["if the response contains no booking", waitlistRequest, { reservation: {} }],
])("joining the waitlist fails %s", async (_, payload, responses) => {
  const { emitted } = await run(startWaitlistSubmission(payload), responses);
  expect(getActionTypes(emitted).slice(-2)).toEqual(["form/stopSubmit", "OPEN_ERROR_TOAST_MESSAGE"]);
});

test("finds the guest's waitlist entry among the bookings", async () => {
  const bookings = [
    { id: "a", status: "PAST" },
    { id: "b", status: "WAITLIST" },
  ];
  const { emitted } = await run(fetchUserBookingsAction(), {
    reservation: bookings,
    waitlistStatus: { queuePosition: 1 },
  });
  expect(emitted).toContainEqual({ type: "modalVirtualQueue/setBookingStatus", payload: { queuePosition: 1 } });
  expect(emitted).toContainEqual({ type: "modalVirtualQueue/setUserBooking", payload: bookings[1] });
  const left = await run(leave, { bookingId: undefined }, "/dining/winelist");
  expect(getActionTypes(left.emitted)).toEqual(["START_SCHEDULE_REFRESH", "modalVirtualQueue/clearUserBooking"]);
});

test("shows no error if the party has already left the waitlist on another device", async () => {
  const gone = Object.assign(new Error("gone"), { status: 404 });
  const { emitted } = await run(leave, { bookingId: gone });
  const expected = ["error/epicError", "START_SCHEDULE_REFRESH", "modalVirtualQueue/clearUserBooking"];
  expect(getActionTypes(emitted)).toEqual(expected);
});

test("formats wait times and waitlist positions", () => {
  expect([0, 1, 59, 60, 61, 125].map(formatWaitTime)).toEqual([
    ...["0 mins", "1 min", "59 mins", "1 hour", "1 hour 1 min", "2 hours 5 mins"],
  ]);
  expect([75, "15", "1", "20 min", "soon", 0].map(formatEstimatedWait)).toEqual([
    ...["1 hour 15 mins", "15 mins", "1 min", "20 min", "soon", "0 mins"],
  ]);
  expect([0, 1, 2, 3, 4, 11, 12, 13, 21, "22", 111, "next"].map(formatOrdinal)).toEqual([
    ...["", "1st", "2nd", "3rd", "4th", "11th", "12th", "13th", "21st", "22nd", "111th", "next"],
  ]);
});

test("accepts one to eight guests in the waitlist form", () => {
  const selectGuests = (count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, id) => [`guest_${id}`, true]));
  const getInvalidFields = (count: number, tablePreference = "shared") =>
    Object.keys(validateWaitlistForm({ selectedGuests: selectGuests(count), tablePreference }));
  expect([
    getInvalidFields(0),
    getInvalidFields(1),
    getInvalidFields(8),
    getInvalidFields(9),
    getInvalidFields(1, ""),
  ]).toEqual([...[["_error"], [], [], ["_error"], ["tablePreference"]]]);

  const guest = (userID: string, cabin?: string) => ({ userID, firstName: "A", lastName: "B", cabin });
  const { successGuestValidation, removeGuestsByRoom } = waitlistActions;
  const found = [
    successGuestValidation([guest("1", "7"), guest("2")]),
    successGuestValidation([guest("2"), guest("3", "7")]),
  ];
  const state = found.reduce(waitlistReducer, undefined) ?? initialState.account.waitlist;
  expect(groupGuestsByCabin(state.guests).map(({ roomNumber, guests }) => [roomNumber, guests.length])).toEqual([
    ["7", 2],
    ["Unknown", 1],
  ]);
  expect(waitlistReducer(state, removeGuestsByRoom("Unknown")).guests).toHaveLength(2);
});
