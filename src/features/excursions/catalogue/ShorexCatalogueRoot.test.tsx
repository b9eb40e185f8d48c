import { act } from "@testing-library/react";
import { merge, mergeMap, throwError, timer } from "rxjs";
import { beforeEach, expect, test, vi } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { type PartialState, renderScreen } from "#ui/renderScreen";
import { refreshShorexByDate } from "../actions";
import { calls } from "../api";
import { reducers } from "../reducers";
import { ShorexCatalogueRoot } from "./ShorexCatalogueRoot";

const stateBeforeVoyage: PartialState = {
  account: { cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401" }], user: { token: "T" } },
  cruise: { itinerary: [{ date: "2099-04-02" }] },
};

beforeEach(() => {
  vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));
});

test("requests a day's excursions only once if there are none", async () => {
  vi.useFakeTimers();
  const getJson = vi.fn((_path: string) => timer(100).pipe(mergeMap(() => throwError(() => ({ status: 404 })))));
  const reduceCruise = combineSliceReducers("cruise", [reducers]);
  renderScreen(
    <ShorexCatalogueRoot />,
    { ...stateBeforeVoyage, app: { network: "CLOUD" } },
    {
      epic: (...streams) => merge(...calls.map((epic) => epic(...streams))),
      dependencies: { getJson },
      reduce: (state, action) => ({ ...state, cruise: reduceCruise(state.cruise, action) }),
    },
  );
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(getJson.mock.calls.filter(([path]) => path.includes("serviceDate"))).toHaveLength(1);
  vi.useRealTimers();
});

test("doesn't load the day's excursions again when the connection is lost", () => {
  // On the ship's network, but the guest's only booking is for a later voyage. When the connection is lost, the app
  // assumes that the guest is at home.
  const { actions, dispatch } = renderScreen(<ShorexCatalogueRoot />, {
    ...stateBeforeVoyage,
    app: { network: "SHIP" },
  });
  const countRequests = () => actions.filter(refreshShorexByDate.match).length;
  const count = countRequests();
  expect(count).toBeGreaterThan(0);
  dispatch(updateNetworkState("OFFLINE"));
  expect(countRequests()).toBe(count);
});
