import { of } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { stopUpdatingShipTime, updateShipTime } from "#state/actions/ship";
import { driveEpic } from "./driveEpic";
import { epics } from "./shipEpics";

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2026-01-01T10:00:45Z") });
});
afterEach(() => {
  vi.useRealTimers();
});

test("the ship's clock ticks with the device's whole minutes and is fetched anew every 15 minutes", async () => {
  const { dispatch, emitted } = driveEpic(epics, { getJson: () => of({ shipTimeMillis: 1 }) });
  const secondsOf = (type: string) => emitted.filter(([, action]) => action.type === type).map(([at]) => at / 1000);
  dispatch(updateShipTime({}));
  await vi.advanceTimersByTimeAsync(16 * 60_000);
  expect(secondsOf("time/incrementShipTime").slice(0, 3)).toEqual([15, 75, 135]);
  expect(secondsOf("time/updateShipTime")).toEqual([900]);

  dispatch(stopUpdatingShipTime());
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect(secondsOf("START_REFRESH_SHIP_TIME")).toEqual([900]);
  expect(secondsOf("time/incrementShipTime")).toHaveLength(76);
});

test.each([
  [["SHIP"], 0],
  [["CLOUD", "SHIP"], 1],
  [["SHIP", "SHIP"], 0],
  [["SHIP", "OFFLINE", "SHIP", "PENDING", "SHIP"], 2],
] as const)("networks %j: the ship is asked for %i times", (networks, times) => {
  const { dispatch, emitted } = driveEpic(epics, { getJson: () => of() });
  for (const network of networks) dispatch(updateNetworkState(network));
  expect(emitted.filter(([, { type }]) => type === "REFRESH_SHIP")).toHaveLength(times);
});
