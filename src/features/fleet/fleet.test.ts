import type { Action } from "@reduxjs/toolkit";
import { of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { settings } from "#core/settings";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { appPause } from "#state/actions/app";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import {
  fetchDeckplansSuccess,
  fetchFleetShipDataSuccess,
  fetchShipVoyageData,
  refreshMap,
  refreshMapSuccess,
  selectVoyageRequest,
  startRefreshMapPolling,
  stopRefreshMapPolling,
  voyageBulletinsLoaded,
  voyageEntriesLoaded,
  voyagePositionsLoaded,
} from "./actions";
import { findDeckIndex, getDefaultDeckIndex } from "./deckPlans/deckPlanRules";
import { epics } from "./epics";
import { getTileImageName } from "./map/getTileImageName";
import { groupVoyagesByYear } from "./map/voyages";
import { iaatoActions, reducers } from "./reducers";

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") });
  settings.COMPANY_LETTER = "Q";
});
afterEach(() => {
  vi.useRealTimers();
});

const fleetReducer = combineSliceReducers("fleet", [reducers]);
const reduce = (...actions: Action[]) => actions.reduce(fleetReducer, initialState.fleet);
const toContent = (fields: object) => fields as never;

test("only stores the positions of the brand's own ships", () => {
  const Content = [
    { CompanyCode: "V", FidelioCode: "JB" },
    {
      CompanyCode: "Q",
      FidelioCode: "QP",
      NauticalInfo: { Position: { Latitude: { Value: "55.34" }, Longitude: { Value: "" } }, Speed: { Value: 0 } },
      CruiseInfo: { Ports: [{ Id: "USSEA", Name: "Seattle", DepartureTimeLT: "2026-03-08 17:00:00" }] },
    },
  ];
  const { map } = reduce(refreshMapSuccess({ Content }, 1), refreshMapSuccess({}, 2));
  expect(map).toMatchObject({
    updatedAt: 1,
    fleetData: [{ shipCode: "QP", latitude: 55.34, longitude: null, speed: 0 }],
  });
  expect(map.fleetData[0]?.departurePort).toEqual({
    id: "USSEA",
    name: "Seattle",
    departureTime: "2026-03-08 17:00:00",
  });
  expect(map.fleetData[0]?.temperature).toEqual({ Value: "", Unit: "" });
});

test("groups consecutive voyages that start in the same year", () => {
  const voyages = ["2026-02", "2026-01", "2025-12", "2026-03"].map((dateStart) => toContent({ data: { dateStart } }));
  expect(groupVoyagesByYear(voyages).map(({ length }) => length)).toEqual([2, 1, 1]);
});

const HOUR_MS = 3_600_000;
const track = [0, 6, 12].map((hour) => ({
  timestamp: Date.parse("2026-01-01T08:00:00Z") + hour * HOUR_MS,
  offset: -8 * HOUR_MS,
  lat: hour,
  long: hour,
}));

test.each([
  ["the entry's time is close to a known position", "05:00", 6],
  ["the entry's time is exactly between two known positions", "03:00", 0],
  ["the entry has no time", undefined, 0],
])("finds the ship's position for a journal entry when %s", (_, time, lat) => {
  const entry = toContent({ id: "1", data: { date: "2026-01-01", time } });
  const { map } = reduce(
    voyagePositionsLoaded(toContent({ data: { positions: track } })),
    voyageEntriesLoaded([entry]),
  );
  expect(map.selectedVoyageEntries).toMatchObject([{ id: "1", lat, long: lat }]);
  expect(reduce(voyageEntriesLoaded([entry])).map.selectedVoyageEntries).toEqual([]);
});

const decks = ["Deck 3", "Deck 10 Lido", "Deck 5"].map((name) => ({ name }));

test("finds a deck by the number in its name", () => {
  expect([5, "3", 9].map((defaultDeckIndex) => getDefaultDeckIndex({ decks, defaultDeckIndex }))).toEqual([2, 0, 0]);
  expect(["5", "1", "7", "("].map((number) => findDeckIndex(decks, number))).toEqual([2, 1, -1, -1]);
});

test("keeps the same state object if the ships and their deck plans haven't changed", () => {
  const ships = fetchFleetShipDataSuccess([
    toContent({ name: "QP", data: { active: true, image: { ref: "a" } }, files: { a: { path: "files/a" } } }),
  ]);
  const plans = fetchDeckplansSuccess([
    toContent({
      name: "QP",
      data: { decks: [{ name: "Deck 3", image: { ref: "3" } }, { name: "Deck 4" }], deckplan: { ref: "all" } },
      files: { 3: { path: "files/3" }, all: { path: "files/all" } },
    }),
  ]);
  const state = reduce(plans, ships);
  expect(state.shipData.QP).toMatchObject({
    active: true,
    image: "files/a",
    deckplans: { decks: [{ name: "Deck 3", image: "files/3" }, { name: "Deck 4" }], deckplan: "files/all" },
  });
  expect([ships, plans].reduce(fleetReducer, state).shipData).toBe(state.shipData);
});

test("uses one picture for all of the map's sea tiles, and another for all land tiles", () => {
  const world = ["land", "sea", "coast", ["sea", "coast", "land", "coast"]] as const;
  const names = [
    [1, 0, 0],
    [5, 0, 31],
    [1, 1, 0],
    [2, 2, 3],
    [2, 3, 2],
  ].map(([zoom = 0, x = 0, y = 0]) => getTileImageName(world as never, zoom, x, y));
  expect(names).toEqual(["land", "sea", "1/1/0", "2/2/3", "land"]);
});

/** Runs the epics and records each request with the minute in which it was sent, e.g. "0 voyages QP". */
function runEpics(state: (first: RootState) => RootState, answer: (path: string) => unknown) {
  const start = Date.now();
  const requests: string[] = [];
  const respond = (path: string) => {
    const type = /t=([\w-]+)/.exec(path)?.[1];
    const key = /voyages\/(\w+)|ship:=(\w+)/.exec(path)?.slice(1).join("") ?? "";
    requests.push(`${Math.floor((Date.now() - start) / 60_000)} ${type ? `${type} ${key}`.trim() : path}`);
    const reply = answer(path);
    return reply instanceof Error ? throwError(() => reply) : of(reply);
  };
  const run = createEpicTestStore(epics, { getJson: respond, getContentJson: respond, anchorSearch });
  run.setState(state);
  return { ...run, requests };
}

const connectToShip = (state: RootState): RootState => ({ ...state, app: { ...state.app, network: "SHIP" } });
const advanceMinutes = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * 60_000);

test("updates the fleet map every 30 minutes, or every minute after a failure", async () => {
  let reply: unknown = {};
  const { dispatch, requests } = runEpics(connectToShip, () => reply);
  const minutes = () => requests.splice(0).map((request) => Number.parseInt(request, 10));
  dispatch(startRefreshMapPolling());
  await advanceMinutes(61);
  expect(minutes()).toEqual([30, 60]);
  reply = new Error("No Network");
  dispatch(refreshMap());
  await advanceMinutes(3.5);
  expect(minutes()).toEqual([61, 62, 63, 64]);
  reply = {};
  await advanceMinutes(10);
  expect(minutes()).toEqual([65]);
  reply = new Error("No Network");
  dispatch(refreshMap());
  dispatch(stopRefreshMapPolling());
  dispatch(appPause());
  await advanceMinutes(60);
  expect(minutes()).toEqual([74]);
});

test("loads a ship's voyages, then the details of the latest voyage that has started", async () => {
  const startDates = ["2026-05-01", "2026-02-01", "2025-02-01"];
  const { dispatch, requests } = runEpics(connectToShip, (path) => ({
    results: path.includes("t=voyages&")
      ? startDates.map((dateStart) => ({ id: dateStart.slice(0, 7), data: { dateStart } }))
      : path.includes("voyages/future")
        ? []
        : [{ data: { positions: [] } }],
  }));
  const getRequestsAfter = async (action: Action) => {
    requests.length = 0;
    dispatch(action);
    await advanceMinutes(0.1);
    return requests.map((request) => request.slice(2)).sort();
  };
  const februaryRequests = ["bulletin 2026", "entries 2026", "voyage-positions 2026"];
  expect(await getRequestsAfter(fetchShipVoyageData("QP"))).toEqual(
    [...februaryRequests, "species", "voyages QP"].sort(),
  );
  expect(await getRequestsAfter(selectVoyageRequest("2026-02"))).toEqual([]);
  expect(await getRequestsAfter(selectVoyageRequest("other"))).toHaveLength(3);
  expect(await getRequestsAfter(selectVoyageRequest("2026-02"))).toEqual(februaryRequests);
  // A voyage without a track removes the journal from the map, so the journal of the next voyage must be loaded again,
  // even if it was loaded a moment ago.
  expect(await getRequestsAfter(selectVoyageRequest("future"))).toEqual(["bulletin future", "voyage-positions future"]);
  expect(await getRequestsAfter(selectVoyageRequest("2026-02"))).toEqual(februaryRequests);
});

test("removes the previous voyage from the map and the list if the selected one has no track and no bulletins", async () => {
  const { dispatch, emitted } = runEpics(connectToShip, () => ({ results: [] }));
  dispatch(selectVoyageRequest("future"));
  await advanceMinutes(0.1);
  const previous = [
    voyagePositionsLoaded(toContent({ data: { positions: track } })),
    voyageEntriesLoaded([toContent({ id: "1", data: { date: "2026-01-01" } })]),
    voyageBulletinsLoaded([toContent({ id: "2", data: {} })]),
  ];
  expect(reduce(...previous).map).toMatchObject({ selectedVoyageEntries: [{}], selectedVoyageBulletins: [{}] });
  const { map } = reduce(...previous, ...emitted.map(([, action]) => action));
  expect(map).toMatchObject({ selectedVoyageEntries: [], selectedVoyageBulletins: [] });
});

test("stores the files of expedition documents by title", () => {
  const app = combineSliceReducers("app", [reducers]);
  const documents = [
    { name: "Clean boots", pdf: { ref: "a" } },
    { name: "Lost", pdf: { ref: "b" } },
  ];
  const loaded = iaatoActions.fetchIaatoDocsSuccess([
    toContent({ data: { documents }, files: { a: { name: "boots.pdf" } } }),
  ]);
  expect(app(initialState.app, loaded).iaato).toEqual({ "Clean boots": { name: "boots.pdf" } });
});
