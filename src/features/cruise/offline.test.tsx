import { of } from "rxjs";
import { expect, test, vi } from "vitest";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutComplete } from "#state/actions/account";
import { updateNetworkState } from "#state/actions/network";
import { fetchPorts } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { renderScreen } from "#ui/renderScreen";
import { fetchBookingItinerary, fetchHomepageConfig } from "./actions";
import { HomePage } from "./classicHome/HomePage";
import { calls } from "./itinerary/api";

vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));

test.each([
  ["loads the classic home page's missing content when the app is back online", {}, 2],
  [
    "keeps the classic home page's stored content when the app is back online",
    { NO_CRUISE: { header: { text: "Welcome" } } },
    1,
  ],
])("%s", (_what, homepageConfig, count) => {
  const temperature = { Unit: "Celsius", Value: "14" };
  const { actions, dispatch } = renderScreen(<HomePage />, {
    app: { homepageConfig, network: "OFFLINE" },
    fleet: { map: { fleetData: [{ shipCode: "QP", temperature }] } },
    ship: { code: "QP" },
  });
  const countRequests = () => actions.filter(fetchHomepageConfig.match).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(count);
});

test("loads a voyage's ports as soon as the app is online", () => {
  const getJson = vi.fn(() => of([]));
  const getContentJson = vi.fn(() => of({ results: [] }));
  const { dispatch, setState } = createEpicTestStore(calls, { anchorSearch, getContentJson, getJson });
  const setNetwork = (network: RootState["app"]["network"]) =>
    setState((state) => ({ ...state, app: { ...state.app, network } }));
  setNetwork("OFFLINE");
  // This guest signs out before the connection is restored, so their itinerary must not be requested.
  dispatch(fetchBookingItinerary("Q0"));
  dispatch(logoutComplete());
  dispatch(fetchBookingItinerary("Q1"));
  for (const port of ["SEA", "JNU"]) dispatch(fetchPorts(port));
  setNetwork("PENDING");
  expect([getJson, getContentJson].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  setNetwork("CLOUD");
  expect([getJson, getContentJson].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
});
