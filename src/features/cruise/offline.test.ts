import { defer, of, throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logout } from "#state/actions/account";
import { updateNetworkState } from "#state/actions/network";
import { fetchPorts } from "#state/actions/ship";
import { fetchBookingItinerary } from "./actions";
import { calls } from "./itinerary/api";

test("loads all ports of a voyage as soon as the app is online", async () => {
  vi.useFakeTimers();
  const requests: string[] = [];
  const createRequest = (response: unknown) => (path: string) =>
    defer(() => {
      if (getState().app.network === "OFFLINE") return throwError(() => new TypeError("No Network"));
      requests.push(path);
      return of(response);
    });
  const { dispatch, getState } = createEpicTestStore(
    calls,
    { anchorSearch, getContentJson: createRequest({ results: [] }), getJson: createRequest([]) },
    (state, action) =>
      updateNetworkState.match(action) ? { ...state, app: { ...state.app, network: action.payload } } : state,
  );
  dispatch(updateNetworkState("OFFLINE"));
  // This guest signs out before the connection is restored, so their itinerary must not be requested.
  dispatch(fetchBookingItinerary("Q0"));
  dispatch(logout());
  dispatch(fetchBookingItinerary("Q1"));
  for (const port of ["SEA", "JNU"]) dispatch(fetchPorts(port));
  await vi.advanceTimersByTimeAsync(1000);
  dispatch(updateNetworkState("CLOUD"));
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests).toEqual([
    expect.stringContaining("Q1"),
    expect.stringContaining("SEA"),
    expect.stringContaining("JNU"),
  ]);
  vi.useRealTimers();
});
