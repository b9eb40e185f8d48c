import { createElement } from "react";
import { NEVER, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { refreshRestaurantAvailability } from "#state/actions/dining";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { renderScreen } from "#ui/renderScreen";
import { DiningLayout } from "./DiningLayout";
import { epics } from "./epics";

// The app for the QMR brand never requests the tables on board.
vi.mock("#core/settings", async (importOriginal) => ({ ...(await importOriginal<object>()), FLEET_CODE: "LKQ" }));

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-10T12:00Z") }));
afterEach(() => void vi.useRealTimers());

const createState = (network: "CLOUD" | "SHIP") => {
  const { account, app, ship } = initialState;
  const user = { ...account.user, token: "t", principal: "7", party: [{ userID: "7" }] };
  const cruiseBookings = [{ bookingNumber: "LKC402", sailDate: "20260401", disembarkationDate: "20260408" }];
  return {
    ...initialState,
    account: { ...account, cruiseBookings, user },
    app: { ...app, network },
    ship: { ...ship, code: "LK" },
  } as unknown as RootState;
};

test.each([
  ["before the voyage", "CLOUD", "/dining/v1.0.0/availability/companyCode/LKQ/bookingNumber/LKC402/guestId/7"],
  ["on board", "SHIP", "/dining/v1.0.0/catalog"],
] as const)("%s, only requests the tables that the guest can reserve there", (_, network, expectedPath) => {
  const paths: string[] = [];
  const getJson = (path: string) => {
    paths.push(path);
    return NEVER;
  };
  const { dispatch, setState } = createEpicTestStore(epics, { getJson });
  setState(() => createState(network));
  dispatch(refreshRestaurantAvailability());
  expect(paths).toEqual([expectedPath]);
});

test.each(["CLOUD", "SHIP"] as const)("requests the tables again soon after a failure (%s)", (network) => {
  const getJson = vi.fn(() => throwError(() => ({ status: 503 })));
  const { dispatch, setState } = createEpicTestStore(epics, { getJson });
  setState(() => createState(network));
  dispatch(refreshRestaurantAvailability());
  vi.advanceTimersByTime(6000);
  dispatch(refreshRestaurantAvailability());
  expect(getJson).toHaveBeenCalledTimes(2);
});

test("doesn't restart a slow request for the tables when the guest opens another dining page", () => {
  const getJson = vi.fn(() => NEVER);
  const { dispatch, setState } = createEpicTestStore(epics, { getJson });
  setState(() => createState("SHIP"));
  for (let page = 0; page < 2; page++) {
    const { actions } = renderScreen(createElement(DiningLayout));
    actions.filter(refreshRestaurantAvailability.match).forEach(dispatch);
    vi.advanceTimersByTime(3000);
  }
  expect(getJson).toHaveBeenCalledTimes(1);
});
