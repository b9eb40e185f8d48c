import { of } from "rxjs";
import { expect, test, vi } from "vitest";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutComplete } from "#state/actions/account";
import { fetchPorts } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { fetchBookingItinerary } from "./actions";
import { calls } from "./itinerary/api";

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
