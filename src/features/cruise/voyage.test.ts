import type { Action } from "@reduxjs/toolkit";
import { NEVER, type Observable, of, throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { fetchBookingVoyageAction, loginSuccess } from "#state/actions/account";
import { fetchPorts, refreshCruiseItinerary, updateActiveShip } from "#state/actions/ship";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { ship } from "#state/slices/ship";
import {
  fetchBookingItinerary,
  fetchDresscodeSuccess,
  fetchHomepageConfigSuccess,
  updateCruiseItinerary,
  updateHomeTiles,
} from "./actions";
import { epics } from "./epics";
import { summarizeBookingItinerary } from "./itinerary/summarizeBookingItinerary";
import { bookingItinerariesActions, guestActionActions, portsActions, reducers } from "./reducers";
import { selectHomepageConfigForPhase } from "./selectors";

const NOW = "2026-03-10T10:00:00Z";
const booking = { bookingNumber: "QPC402", shipCode: "QP", sailDate: "20260401", disembarkationDate: "20260408" };
const date = "2026-03-10";

const createGuestState = (
  network: "SHIP" | "CLOUD" | "PENDING",
  who: "" | "token" | "principal",
  cruiseBookings = [booking],
): RootState => ({
  ...initialState,
  account: {
    ...initialState.account,
    cruiseBookings,
    user: { ...initialState.account.user, token: who && "t", principal: who === "principal" ? "7001" : undefined },
  },
  app: { ...initialState.app, network },
  ship: { ...initialState.ship, code: "QP" },
});

/** Returns the paths of the requests for itineraries, ports and dress codes. The requests never get a response. */
function collectRequestPaths(state: RootState, ...actions: Action[]) {
  vi.useFakeTimers({ now: new Date(NOW) });
  const paths: string[] = [];
  const recordRequest = (path: string) => {
    if (/itinerary|t=ports|t=dresscode/i.test(path)) paths.push(path);
    return NEVER;
  };
  const { dispatch, setState } = createEpicTestStore(epics, {
    getJson: recordRequest,
    putJson: recordRequest,
    getContentJson: recordRequest,
    anchorSearch,
  });
  setState(() => state);
  for (const action of actions) dispatch(action);
  vi.useRealTimers();
  return paths;
}

const OWN_ITINERARY_PATH = "/guest/v1.0.0/user/7001/itinerary";
const SHIP_ITINERARY_PATH = "/shipinfo/v1.0.0/shipItinerary";
const BOOKED_ITINERARY_PATH = "/shipinfo/shipItinerary/companyCode/QMR/bookingNumber/QPC402";
const login = loginSuccess({} as never);

test.each<[string, RootState, Action, string[]]>([
  ["signs in on board", createGuestState("SHIP", "principal"), login, [OWN_ITINERARY_PATH, SHIP_ITINERARY_PATH]],
  ["signs in ashore", createGuestState("CLOUD", "token"), login, [BOOKED_ITINERARY_PATH]],
  ["opens the itinerary ashore", createGuestState("CLOUD", "token"), refreshCruiseItinerary(), []],
  [
    "starts the app ashore while the network is being detected",
    createGuestState("PENDING", "principal"),
    updateActiveShip({ code: "QP" }),
    [],
  ],
  [
    "isn't signed in on board",
    createGuestState("SHIP", "", []),
    updateActiveShip({ code: "QP" }),
    [SHIP_ITINERARY_PATH],
  ],
  ["isn't signed in ashore", createGuestState("CLOUD", "", []), updateActiveShip({ code: "QP" }), []],
  [
    "has signed out ashore",
    createGuestState("CLOUD", ""),
    updateActiveShip({ code: "QP" }),
    [`${SHIP_ITINERARY_PATH}?from=20260401&to=20260408`],
  ],
])("loads the right itinerary for a guest who %s", (_, state, action, paths) => {
  expect(collectRequestPaths(state, action)).toEqual(paths);
});

test("requests each itinerary and port only once when several cards need it", () => {
  const actions = [
    ...["A", "B", "A"].map((number) => fetchBookingItinerary(number)),
    ...["SEA", "KTN", "SEA"].map((port) => fetchPorts(port)),
  ];
  const keys = collectRequestPaths(createGuestState("CLOUD", "token"), ...actions).map(
    (path) => /(?:bookingNumber\/|id:)(\w+)/.exec(path)?.[1],
  );
  expect(keys).toEqual(["A", "B", "SEA", "KTN"]);
});

test("loads a newly booked voyage that becomes the next one, but loads nothing when it ends", () => {
  vi.useFakeTimers();
  const { emitted, setState } = createEpicTestStore(epics, { getJson: () => NEVER });
  const earlier = { ...booking, bookingNumber: "QPC311", sailDate: "20260320", disembarkationDate: "20260327" };
  const countLoadsAfter = (now: string, ...bookings: (typeof booking)[]) => {
    vi.setSystemTime(new Date(now));
    setState(() => createGuestState("CLOUD", "token", bookings));
    return emitted.filter(([, action]) => fetchBookingVoyageAction.match(action)).length;
  };
  expect(countLoadsAfter(NOW, booking)).toBe(0);
  expect(countLoadsAfter(NOW, earlier, booking)).toBe(1);
  expect(countLoadsAfter("2026-03-28T10:00:00Z", earlier, booking)).toBe(1);
  vi.useRealTimers();
});

test.each([
  ["requests the itinerary again if the first request failed", throwError(() => ({ status: 500 })), 2],
  ["sends no request if the server has just responded", of([]), 1],
])("a second refresh on board %s", (_, response, count) => {
  const getJson = vi.fn((_path: string) => response);
  const { dispatch, setState } = createEpicTestStore(epics, { getJson, getContentJson: () => NEVER, anchorSearch });
  setState(() => createGuestState("SHIP", "principal"));
  vi.useFakeTimers({ now: new Date(NOW) });
  dispatch(refreshCruiseItinerary());
  vi.advanceTimersByTime(1000);
  dispatch(refreshCruiseItinerary());
  vi.useRealTimers();
  const paths = getJson.mock.calls.map(([path]) => path);
  expect(
    [OWN_ITINERARY_PATH, SHIP_ITINERARY_PATH].map((path) => paths.filter((other) => other === path).length),
  ).toEqual([count, count]);
});

test.each([
  ["doesn't store an empty itinerary, so that it is requested again", [], 0],
  ["stores the ports of a published itinerary", [{ date, embarkDay: true, dayDescription: "Seattle" }], 1],
])("%s", (_, days, storedCount) => {
  const { dispatch, emitted } = createEpicTestStore(epics, { getJson: () => of(days) });
  dispatch(fetchBookingItinerary("A"));
  const stored = emitted.filter(([, action]) => bookingItinerariesActions.fetchBookingItinerarySuccess.match(action));
  expect(stored).toHaveLength(storedCount);
});

const reduceApp = combineSliceReducers("app", [reducers]);
const reduceCruise = combineSliceReducers("cruise", [reducers]);

test("clears the dress codes only when the ship changes", () => {
  vi.useFakeTimers({ now: new Date(NOW) });
  const record = { data: { active: true, date, dresscodeType: "FORMAL" } };
  const reduceShip = combineSliceReducers("ship", [{ ship }]);
  let current = createGuestState("SHIP", "");
  let answer: Observable<unknown> = of({ results: [{}, record] });
  const { dispatch } = createEpicTestStore(
    epics,
    { getContentJson: () => answer, getJson: () => NEVER, anchorSearch },
    (_, action) => {
      current = {
        ...current,
        app: reduceApp(current.app, action),
        cruise: reduceCruise(current.cruise, action),
        ship: reduceShip(current.ship, action),
      };
      return current;
    },
  );
  const known = () => Object.keys(current.app.dresscode);
  dispatch(updateCruiseItinerary([{ date, portCode: "KTN" }]));
  expect(known()).toEqual([date]);
  answer = throwError(() => ({}));
  const after = ["QP", "QX"].map((code) => {
    vi.advanceTimersByTime(20_000);
    dispatch(updateActiveShip({ code }));
    return known();
  });
  expect(after).toEqual([[date], []]);
  // Return to the first ship within two minutes, while the throttle still blocks repeated requests.
  answer = of({ results: [{}, record] });
  vi.advanceTimersByTime(20_000);
  dispatch(updateActiveShip({ code: "QP" }));
  expect(known()).toEqual([date]);
  vi.useRealTimers();
});

const getCruiseStateAfter = (...actions: Action[]) => actions.reduce(reduceCruise, initialState.cruise);
const getAppStateAfter = (...actions: Action[]) => actions.reduce(reduceApp, initialState.app);

test("stores a placeholder for an unknown port until its data arrives", () => {
  const port = { id: "KTN", data: { name: "Ketchikan" } };
  const unknown = portsActions.portsDataSuccess({ results: [], query: "id:KTN" });
  const known = portsActions.portsDataSuccess({ results: [port as never] });
  expect(getCruiseStateAfter(unknown, unknown).ports).toEqual([{ id: "KTN", data: {} }]);
  expect(getCruiseStateAfter(unknown, known, unknown).ports).toEqual([port]);
});

test("returns no departure port if no day is marked as the embarkation day", () => {
  const days = [
    { date, portCode: "SEA", dayDescription: "Seattle" },
    { date, portCode: "KTN", dayDescription: "Ketchikan", disembarkDay: true },
  ];
  const summary = { depart: null, departPortCode: null, arrive: "Ketchikan", arrivePortCode: "KTN" };
  expect(summarizeBookingItinerary(days)).toEqual(summary);
});

test("removes inactive dress codes and replaces outdated guest actions", () => {
  const createDresscodeAction = (active: boolean) => fetchDresscodeSuccess([{ data: { active, date } } as never]);
  expect(getAppStateAfter(createDresscodeAction(true), createDresscodeAction(false)).dresscode).toEqual({});

  const actions = (id: string, label: string) =>
    guestActionActions.fetchGuestActionsSuccess([{ id, data: { state: "NO_BOOKING", actions: [{ label }] } } as never]);
  const { guestAction } = getAppStateAfter(
    actions("a", "Old"),
    actions("b", "Map"),
    actions("a", "New"),
  ).guestActionConfig;
  expect(guestAction).toEqual({ NO_BOOKING: { a: [{ label: "New" }], b: [{ label: "Map" }] } });
});

test("shows the ship's tiles for today before a home page section's other tiles", () => {
  const section = { name: "Today", category: ["ON_CRUISE"], sectionItems: [{ label: "Film" }] };
  const home = {
    name: "On board",
    data: { active: true, category: ["ON_CRUISE"], sectionContent: [section, { name: "Empty" }] },
  };
  const createTile = (text: string, more: object) => ({ name: text, data: { category: "ON_CRUISE", text, ...more } });
  const tiles = [createTile("Market", {}), createTile("Over", { enddate: "2026-03-09" })];
  const app = getAppStateAfter(fetchHomepageConfigSuccess([home as never]), updateHomeTiles(tiles as never));
  const onBoard = createGuestState("SHIP", "");
  const time = { shipTimeMillis: Date.parse(NOW), shipTimeZoneOffset: 0 };
  const state = { ...onBoard, app: { ...app, network: onBoard.app.network }, ship: { ...onBoard.ship, time } };
  const { content } = selectHomepageConfigForPhase(state);
  expect(content?.map(({ items }) => items?.map(({ label }) => label))).toEqual([["Market", "Film"]]);
});
