import type { Action } from "@reduxjs/toolkit";
import { delay, of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { NetworkState } from "#core/states";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { setDisplayedPage } from "#net/displayedPage";
import type { RequestOptions } from "#net/RequestOptions";
import { logout } from "#state/actions/account";
import { appPause } from "#state/actions/app";
import { addUserEvent, removeUserEvent, startRefreshAllEvents, throttledScheduleRefresh } from "#state/actions/events";
import { shorexReservationSuccessOnship } from "#state/actions/excursions";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { reducers as sharedReducers } from "#state/slices/reducers";
import { addEventToItinerary, cancelXDiningEvent, reserveXDiningEvent, updateUserEvent } from "../actions";
import { epics } from "../epics";
import { reducers } from "../reducers";
import { selectBusyEventIds } from "./eventIds";
import { removeEventSoon, undoEventRemoval } from "./removeEventSoonEpic";

const slices = [sharedReducers, reducers];
const [account, app, cruise] = [
  combineSliceReducers("account", slices),
  combineSliceReducers("app", slices),
  combineSliceReducers("cruise", slices),
];
const reduce = (state: RootState, action: Action): RootState => ({
  ...state,
  account: account(state.account, action),
  app: app(state.app, action),
  cruise: cruise(state.cruise, action),
});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const advanceTime = (ms: number) => vi.advanceTimersByTimeAsync(ms);

interface Scenario {
  network?: NetworkState;
  shipTime?: string;
  /** Returns the response to a request that adds an event. An `Error` makes the request fail. */
  post?: (eventId: string) => unknown;
  remove?: () => unknown;
  /** Time until the response to a request arrives. */
  responseMs?: number;
  /** Whether the server makes the change even if the app gets an error. */
  isResponseLost?: boolean;
  saved?: string[];
  /** Ids of the guests who have saved these events. */
  users?: string[];
}

const createEntry = (id: string) => ({ id: `my-${id}`, event: { id }, startTime: "2026-05-12T20:00" });

/**
 * Runs the epics with a fake server, for a guest on board. The guest's schedule entry for the event "x" has the id
 * "my-x".
 */
function runEpics({ network = "SHIP", shipTime = "2026-05-12T17:59Z", saved = [], users, ...server }: Scenario = {}) {
  const start = Date.now();
  const requests: string[] = [];
  const signals: (AbortSignal | undefined)[] = [];
  let state = initialState;
  /** Saved events on the server. */
  let entries: ReturnType<typeof createEntry>[] = saved.map((id) => ({ ...createEntry(id), users }));
  const createResponder =
    (method: string, reply: (eventId: string, path: string) => unknown) => (path: string, options?: RequestOptions) => {
      const { eventId = "" } = (options?.body ?? {}) as { eventId?: string };
      requests.push(
        `${Date.now() - start} ${[method, path.replace("/myEvents/v1.0.0", ""), eventId].join(" ").trim()}`,
      );
      signals.push(options?.controller?.signal);
      const response = reply(eventId, path);
      const responseMs = method === "GET" ? 500 : (server.responseMs ?? 500);
      return response instanceof Error ? throwError(() => response) : of(response).pipe(delay(responseMs));
    };
  const isChangeMade = (response: unknown) => server.isResponseLost || !(response instanceof Error);
  const respondToAdd = (id: string) => {
    const response = server.post ? server.post(id) : createEntry(id);
    if (isChangeMade(response)) entries = [...entries, createEntry(id)];
    return response;
  };
  const respondToRemove = (_: string, path: string) => {
    const response = server.remove?.() ?? 204;
    if (isChangeMade(response)) entries = entries.filter(({ id }) => !path.endsWith(id));
    return response;
  };
  const respondToGet = (_: string, path: string) =>
    path.includes("schedule") ? [{ schedule: [{ type: "EVENT", data: entries }] }] : [];
  const run = createEpicTestStore(
    epics,
    {
      getJson: createResponder("GET", respondToGet),
      postJson: createResponder("POST", respondToAdd),
      deleteJson: createResponder("DELETE", respondToRemove),
    },
    (before, action) => {
      state = reduce(before, action);
      return state;
    },
  );
  run.setState((first) => ({
    ...first,
    account: {
      ...first.account,
      schedule: { ...first.account.schedule, EVENT: entries },
      user: { ...first.account.user, token: "T", principal: "7" },
    },
    app: { ...first.app, network, featureFlags: { EVENT_TICKETING: true } },
    ship: { ...first.ship, code: "QP", time: { shipTimeMillis: Date.parse(shipTime), shipTimeZoneOffset: 0 } },
  }));
  const emitted = (pattern: RegExp) =>
    run.emitted
      .map(([, action]) => ("message" in action ? String(action.message) : action.type))
      .filter((text) => pattern.test(text));
  return {
    ...run,
    requests,
    signals,
    emitted,
    statusOf: (id: string) => state.app.eventActivities.status[id],
    mine: () => state.account.schedule.EVENT.map(({ event }) => event?.id),
    waiting: () => state.app.waiting,
    busyIds: () => selectBusyEventIds(state),
    tickets: () => state.account.tickets,
  };
}

const addEvent = (id: string) => addUserEvent({ id });
const undo = (id: string) => undoEventRemoval(createEntry(id));

test.each([
  ["2026-05-12T17:59Z", "fromDate=20260512&toDate=20260512"],
  ["2026-05-31T18:00Z", "fromDate=20260531&toDate=20260601"],
])("at %s, requests events with %s at most once in five minutes", async (shipTime, query) => {
  const { dispatch, requests } = runEpics({ shipTime });
  for (const force of [false, false, true]) {
    dispatch(startRefreshAllEvents({ force }));
    await advanceTime(1000);
  }
  expect(requests).toEqual([0, 2000].map((time) => `${time} GET /events/v1.0.0/event?${query}`));
});

test("ignores repeated taps while an event is being added to the itinerary", async () => {
  const { dispatch, requests, mine, emitted, statusOf } = runEpics();
  for (const id of ["x", "x", "y"]) dispatch(addEvent(id));
  expect(statusOf("x")).toMatchObject({ isLoading: true, eventAction: "ADD" });
  await advanceTime(600);
  expect(requests).toEqual(["0 POST /user/7/myEvent x", "0 POST /user/7/myEvent y"]);
  expect(mine()).toEqual(["x", "y"]);
  expect(emitted(/itinerary/i)).toEqual(["Added to My Itinerary", "Added to My Itinerary"]);
  expect(statusOf("x")).toEqual({ isLoading: false, isSuccess: true, status: "OPTIONS", eventAction: "ADD" });
});

test("shows an error when the guest adds a second event before the first has been saved", async () => {
  const { dispatch, requests, emitted } = runEpics();
  dispatch(addEventToItinerary("x"));
  dispatch(addEventToItinerary("y"));
  await advanceTime(600);
  expect(requests).toHaveLength(1);
  expect(emitted(/issue/)).toEqual(["We ran into an issue. Please try again later."]);
});

test("shows an error when adding an event fails, even if a companion has saved the same event", async () => {
  const { dispatch, emitted } = runEpics({ saved: ["x"], users: ["8"], post: () => new Error() });
  dispatch(addEvent("x"));
  await advanceTime(2000);
  expect(emitted(/itinerary|issue/i)).toEqual(["We ran into an issue. Please try again later."]);
});

test("ends an event's loading state when adding the event fails or the guest signs out", async () => {
  const ticketed = runEpics({ post: () => ({ id: "T1", type: "MYEVENTS", status: "PENDING", request: null }) });
  ticketed.dispatch(addEvent("x"));
  await advanceTime(600);
  expect(ticketed.tickets()).toMatchObject([{ id: "T1", request: { eventId: "x" } }]);
  expect(ticketed.statusOf("x")).toEqual({ isLoading: false, status: "PENDING", eventAction: "ADD" });
  expect(ticketed.mine()).toEqual([]);

  const rejected = runEpics({ post: () => new Error("full") });
  rejected.dispatch(addEvent("x"));
  await advanceTime(600);
  expect(rejected.statusOf("x")).toMatchObject({ isLoading: false, isError: true, status: "DEFAULT" });
  expect(rejected.emitted(/issue/)).toHaveLength(1);

  const signedOut = runEpics();
  signedOut.dispatch(addEvent("x"));
  signedOut.dispatch(logout());
  await advanceTime(600);
  expect(signedOut.mine()).toEqual([]);
  expect(signedOut.statusOf("x")?.isLoading).toBe(false);
  expect(signedOut.waiting()).toEqual([]);
});

test("removes events from the server after two seconds, unless the guest taps undo", async () => {
  const { dispatch, requests, mine, waiting } = runEpics({ saved: ["x", "y", "z"] });
  for (const id of ["x", "x", "y", "z"]) dispatch(removeEventSoon(createEntry(id)));
  await advanceTime(1000);
  dispatch(undo("y"));
  await advanceTime(14000);
  expect(requests).toEqual(["2000 DELETE /user/7/myEvent/my-x", "2000 DELETE /user/7/myEvent/my-z"]);
  expect(mine()).toEqual(["y"]);
  expect(waiting()).toEqual([]);
});

test("adds an event again when the guest undoes a removal that was already sent", async () => {
  const { dispatch, requests, mine, statusOf } = runEpics({ saved: ["x"] });
  dispatch(removeEventSoon(createEntry("x")));
  await advanceTime(2100);
  dispatch(undo("x"));
  await advanceTime(500);
  expect(statusOf("x")).toMatchObject({ isLoading: true, eventAction: "ADD" });
  await advanceTime(2000);
  expect(requests).toEqual(["2000 DELETE /user/7/myEvent/my-x", "2500 POST /user/7/myEvent x"]);
  expect(mine()).toEqual(["x"]);
});

test("undoes a removal even if the guest is just opening another page", async () => {
  const { dispatch, setState, mine } = runEpics();
  const openPage = (key: string) =>
    setState((state) => ({ ...state, router: { location: { pathname: "/", search: "", hash: "", key } } }));
  openPage("planner");
  setDisplayedPage("planner");
  dispatch(addEvent("x"));
  await advanceTime(5000);
  dispatch(removeEventSoon(createEntry("x")));
  await advanceTime(3000);
  expect(mine()).toEqual([]);
  openPage("home");
  dispatch(undo("x"));
  await advanceTime(1000);
  expect(mine()).toEqual(["x"]);
});

test.each<[string, (id: string) => Action, (id: string) => Action, number]>([
  ["taps undo twice", undo, undo, 1000],
  ["taps undo twice while the removal is being sent", undo, undo, 100],
  ["taps undo after adding the event again", addEvent, undo, 1000],
])("adds a removed event only once if the guest %s", async (_, first, second, wait) => {
  const { dispatch, requests } = runEpics({ saved: ["x"] });
  dispatch(removeEventSoon(createEntry("x")));
  await advanceTime(2000 + wait);
  dispatch(first("x"));
  await advanceTime(100);
  dispatch(second("x"));
  await advanceTime(3000);
  expect(requests.filter((request) => request.includes("POST"))).toHaveLength(1);
});

test("undoing a removal adds the event again if it is no longer in the schedule", async () => {
  const { dispatch, requests, mine } = runEpics({ saved: ["x"] });
  dispatch(removeEventSoon(createEntry("x")));
  dispatch(removeUserEvent(createEntry("x")));
  await advanceTime(1000);
  dispatch(undo("x"));
  await advanceTime(2000);
  expect(requests).toEqual(["0 DELETE /user/7/myEvent/my-x", "1000 POST /user/7/myEvent x"]);
  expect(mine()).toEqual(["x"]);
});

test("sends the pending removal of an event when the app moves to the background", async () => {
  const { dispatch, requests } = runEpics({ saved: ["x"] });
  dispatch(removeEventSoon(createEntry("x")));
  await advanceTime(500);
  dispatch(appPause());
  await advanceTime(10000);
  expect(requests).toEqual(["500 DELETE /user/7/myEvent/my-x"]);
});

test("cancels the pending removal of an event when the guest signs out", async () => {
  const { dispatch, requests, waiting } = runEpics({ saved: ["x"] });
  dispatch(removeEventSoon(createEntry("x")));
  dispatch(logout());
  await advanceTime(10000);
  expect([requests, waiting()]).toEqual([[], []]);
});

test.each<[string, Scenario, (string | undefined)[], RegExp, number]>([
  ["replaces the old entry", {}, ["x"], /updated your Itinerary/, 2],
  [
    "replaces the old entry, even if both responses are lost",
    { remove: () => new Error(), post: () => new Error(), isResponseLost: true },
    ["x"],
    /updated your Itinerary/,
    2,
  ],
  ["fails if the old entry can't be removed", { remove: () => new Error() }, ["x"], /problem updating/, 1],
  [
    "only reloads the schedule if another device has already replaced or removed the entry",
    { remove: () => Object.assign(new Error(), { status: 404 }), isResponseLost: true },
    [],
    /problem updating|SCHEDULE_REFRESH/,
    1,
  ],
  ["leaves no entry if the new one can't be added", { post: () => new Error() }, [], /problem updating/, 2],
  ["is pending if the response is a ticket", { post: () => ({ id: "T", status: "PENDING" }) }, [], /PENDING/, 2],
])("updating a saved event %s", async (_name, scenario, mine, message, count) => {
  const run = runEpics({ ...scenario, saved: ["x"] });
  run.dispatch(updateUserEvent(createEntry("x")));
  await advanceTime(1500);
  expect(run.mine()).toEqual(mine);
  expect(run.emitted(message)).toHaveLength(1);
  expect(run.requests.filter((request) => request.includes("/myEvent"))).toHaveLength(count);
  expect(run.waiting()).toEqual([]);
});

test("guests can't add or remove a saved event while it is being updated", async () => {
  const { dispatch, busyIds } = runEpics({ saved: ["x"] });
  dispatch(updateUserEvent(createEntry("x")));
  for (const isBusy of [true, true, false]) {
    expect(busyIds()).toEqual(isBusy ? ["x"] : []);
    await advanceTime(600);
  }
});

test.each([100, 600])("aborts the update of a saved event when the guest signs out after %i ms", async (ms) => {
  const { dispatch, signals, waiting } = runEpics({ saved: ["x"] });
  dispatch(updateUserEvent(createEntry("x")));
  await advanceTime(ms);
  expect(signals.at(-1)?.aborted).toBe(false);
  dispatch(logout());
  expect(signals.at(-1)?.aborted).toBe(true);
  expect(waiting()).toEqual([]);
});

test.each<[string, Scenario, Action[], mine: string[], count: number]>([
  [
    "added while the schedule is loading stays in the schedule",
    { responseMs: 100 },
    [throttledScheduleRefresh(), addEvent("x")],
    ["x"],
    1,
  ],
  ["is added even if the response is empty", { post: () => 204 }, [addEvent("x")], ["x"], 1],
  [
    "is added even if the response is lost",
    { post: () => new Error(), isResponseLost: true },
    [addEvent("x")],
    ["x"],
    1,
  ],
  [
    "is removed even if the response is lost",
    { remove: () => new Error(), isResponseLost: true, saved: ["x"] },
    [removeUserEvent(createEntry("x"))],
    [],
    1,
  ],
  [
    "is removed only once if the guest taps again before the response arrives",
    { responseMs: 8000, saved: ["x"] },
    [removeUserEvent(createEntry("x")), removeUserEvent(createEntry("x"))],
    [],
    1,
  ],
  [
    "is updated only once if the guest taps again before the response arrives",
    { responseMs: 8000, saved: ["x"] },
    [updateUserEvent(createEntry("x")), updateUserEvent(createEntry("x"))],
    ["x"],
    2,
  ],
])("an event %s", async (_name, scenario, actions, mine, count) => {
  const run = runEpics(scenario);
  for (const action of actions) {
    run.dispatch(action);
    await advanceTime((scenario.responseMs ?? 0) > 1000 ? 6000 : 10);
  }
  await advanceTime(30_000);
  expect(run.mine()).toEqual(mine);
  expect(run.requests.filter((request) => request.includes("/myEvent"))).toHaveLength(count);
  expect(run.waiting()).toEqual([]);
});

test.each([
  ["if the guest is still signed in", [], 1],
  ["unless the guest has signed out", [logout()], 0],
])("reloads the schedule on the ship's network after a booking, %s", async (_name, then, count) => {
  const { dispatch, requests, setState } = runEpics({ network: "CLOUD" });
  dispatch(shorexReservationSuccessOnship({ departureID: "417061" }));
  for (const action of then) dispatch(action);
  await advanceTime(1000);
  expect(requests).toEqual([]);
  setState((state) => ({ ...state, app: { ...state.app, network: "SHIP" } }));
  await advanceTime(1000);
  expect(requests).toHaveLength(count);
});

test.each([
  ["already removed", 404, true, [], 0],
  ["added again", 404, false, ["x"], 0],
  ["not changed", 500, false, ["x"], 1],
])("handles a failed removal when another device has %s the event: %s", async (_, status, isGone, mine, errors) => {
  const remove = () => Object.assign(new Error(), { status });
  const run = runEpics({ saved: ["x"], remove, isResponseLost: isGone });
  run.dispatch(removeUserEvent(createEntry("x")));
  await advanceTime(2000);
  expect(run.mine()).toEqual(mine);
  expect(run.emitted(/problem/)).toHaveLength(errors);
});

test("reloads the schedule on any network after event seats are reserved or cancelled", async () => {
  const { dispatch, requests, emitted, setState } = runEpics({ network: "CLOUD" });
  const openPage = (pathname: string) =>
    setState((state) => ({ ...state, router: { location: { pathname } } }) as RootState);
  openPage("/events/S/reserve");
  const guest = { userID: "7", firstName: "Ada", lastName: "A" };
  dispatch(reserveXDiningEvent({ eventId: "S", partySize: 1, wheelchairs: false, guestInfo: [guest] }));
  await advanceTime(600);
  dispatch(cancelXDiningEvent({ bookingId: "B" }));
  await advanceTime(600);
  expect(requests).toEqual([
    "0 POST /xdining/event?fidelioId=7 S",
    "500 GET /guest/v1.0.0/user/7/schedule?includeCabin=true",
    "600 DELETE /xdining/event/user/7/bookingId/B/?fidelioId=7",
    "1100 GET /guest/v1.0.0/user/7/schedule?includeCabin=true",
  ]);
  expect(emitted(/CALL_HISTORY|history/i)).toHaveLength(1);

  // The response mustn't open the confirmation page if the guest has opened another page in the meantime.
  await advanceTime(5000);
  dispatch(reserveXDiningEvent({ eventId: "T", partySize: 1, wheelchairs: false, guestInfo: [guest] }));
  openPage("/hours");
  await advanceTime(600);
  expect(requests).toHaveLength(6);
  expect(emitted(/CALL_HISTORY|history/i)).toHaveLength(1);
});

test.each([
  ["rejected by the server", Object.assign(new Error(), { status: 409 }), 1],
  ["not needed any more, because a companion has cancelled", Object.assign(new Error(), { status: 404 }), 0],
  ["successful, but the response was lost", new Error(), 0],
])("shows an error only if the cancellation of event seats has failed: %s", async (_name, response, errors) => {
  const { dispatch, emitted } = runEpics({ remove: () => response });
  dispatch(cancelXDiningEvent({ bookingId: "B" }));
  await advanceTime(1200);
  expect(emitted(/problem removing/)).toHaveLength(errors);
});
