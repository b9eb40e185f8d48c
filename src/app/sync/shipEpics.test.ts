import { of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { appResume, appStart, resetStateOnVersionChange } from "#state/actions/app";
import { updateNetworkState } from "#state/actions/network";
import { refreshShip, stopUpdatingShipTime, updateActiveShip } from "#state/actions/ship";
import { ship } from "#state/slices/ship";
import type { ShipTime } from "#state/types/ship";
import { createRootEpic } from "../store/createRootEpic";
import { epics } from "./shipEpics";

const start = Date.parse("2026-01-01T10:00:45Z");
const MINUTE_MS = 60_000;

/**
 * Runs the epics. The ship's servers return the time from `clock`, or fail if `isOnline` is false. `stored` is the
 * ship's time that was saved in the last session.
 */
function runEpics({ isOnline = true, stored = {} as ShipTime, clock = () => Date.now() as number | null } = {}) {
  const getJson = () => (isOnline ? of({ shipTimeMillis: clock() }) : throwError(() => ({ message: "No Network" })));
  const epicStore = createEpicTestStore(epics, { getJson }, (state, action) => ({
    ...state,
    ship: { ...state.ship, time: ship.time(state.ship.time, action) },
  }));
  epicStore.setState((state) => ({ ...state, ship: { ...state.ship, time: stored } }));
  const getDispatchSeconds = (type: string) =>
    epicStore.emitted.filter(([, action]) => action.type === type).map(([at]) => at / 1000);
  const getMinutesBehind = () => {
    let millis: number | undefined;
    epicStore.setState((state) => {
      millis = state.ship.time.shipTimeMillis;
      return state;
    });
    return Math.round((Date.now() - (millis ?? 0)) / MINUTE_MS);
  };
  return { ...epicStore, getDispatchSeconds, getMinutesBehind };
}

beforeEach(() => {
  vi.useFakeTimers({ now: start });
});
afterEach(() => {
  vi.useRealTimers();
});

test("advances the ship's clock every minute and syncs it every 15 minutes", async () => {
  const { dispatch, getDispatchSeconds } = runEpics();
  dispatch(updateActiveShip({ code: "QP" }));
  await vi.advanceTimersByTimeAsync(16 * MINUTE_MS);
  expect(getDispatchSeconds("time/incrementShipTime").slice(0, 3)).toEqual([15, 75, 135]);
  expect(getDispatchSeconds("time/updateShipTime")).toEqual([0, 900]);

  dispatch(stopUpdatingShipTime());
  await vi.advanceTimersByTimeAsync(60 * MINUTE_MS);
  expect(getDispatchSeconds("START_REFRESH_SHIP_TIME")).toEqual([900]);
  expect(getDispatchSeconds("time/incrementShipTime")).toHaveLength(76);
});

// `resetStateOnVersionChange` is dispatched before the first render, so the clock is right even if the servers are
// slow.
test.each([resetStateOnVersionChange(), appStart(), appResume()])(
  "corrects the ship's clock after a night offline when %j is dispatched",
  async (startAction) => {
    const { dispatch, getMinutesBehind } = runEpics({
      isOnline: false,
      stored: { shipTimeMillis: start - 600 * MINUTE_MS, deviceTimeMillis: start - 600 * MINUTE_MS },
    });
    dispatch(startAction);
    expect(getMinutesBehind()).toBe(0);
    // While the phone sleeps, its clock continues, but timers stop.
    vi.setSystemTime(Date.now() + 600 * MINUTE_MS);
    await vi.advanceTimersByTimeAsync(MINUTE_MS);
    expect(getMinutesBehind()).toBe(0);
  },
);

test("keeps the ship's clock running if the server returns no time", async () => {
  const { dispatch, getMinutesBehind } = runEpics({ stored: { shipTimeMillis: start }, clock: () => null });
  dispatch(updateActiveShip({ code: "QP" }));
  await vi.advanceTimersByTimeAsync(5 * MINUTE_MS);
  expect(getMinutesBehind()).toBe(5);
});

test.each([
  [["SHIP"], 0],
  [["CLOUD", "SHIP"], 1],
  [["SHIP", "SHIP"], 0],
  [["SHIP", "OFFLINE", "SHIP", "PENDING", "SHIP"], 2],
] as const)("loads the ship's data when the device joins the ship's network: %j, %i times", (networks, times) => {
  const { dispatch, getDispatchSeconds } = runEpics();
  for (const network of networks) dispatch(updateNetworkState(network));
  expect(getDispatchSeconds("REFRESH_SHIP")).toHaveLength(times);
});

test("loads the ship's data when the device joins the ship's network right after a response from the cloud", () => {
  const getJson = vi.fn((_path: string) => of({ code: "QP" }));
  const { dispatch } = createEpicTestStore(createRootEpic(epics), { getJson }, (state, action) =>
    updateNetworkState.match(action) ? { ...state, app: { ...state.app, network: action.payload } } : state,
  );
  dispatch(updateNetworkState("CLOUD"));
  dispatch(refreshShip());
  vi.advanceTimersByTime(1000);
  dispatch(updateNetworkState("SHIP"));
  const paths = ["ship", "shipDateTime", "shipInfo"].map((name) => `/shipinfo/v1.0.0/${name}`);
  expect(getJson.mock.calls.map(([path]) => path)).toEqual([...paths, ...paths]);
});
