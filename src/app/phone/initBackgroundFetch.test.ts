import { afterEach, expect, test, vi } from "vitest";
import type { AppStore } from "../store/configureAppStore";
import { syncInBackground } from "../sync/syncInBackground";
import { initBackgroundFetch } from "./initBackgroundFetch";

vi.mock("../sync/syncInBackground");

afterEach(() => {
  delete window.Capacitor;
});

test("finishes a background task when the sync ends or times out", async () => {
  const addListener = vi.fn();
  const finish = vi.fn();
  const BackgroundFetch = { configure: async () => ({ status: 2 }), addListener, finish };
  window.Capacitor = { Plugins: { BackgroundFetch } } as never;
  await initBackgroundFetch({} as AppStore);
  const wake = addListener.mock.lastCall?.[1];

  await wake({ taskId: "quick" });
  expect(finish).toHaveBeenCalledExactlyOnceWith({ taskId: "quick" });
  let endSync = () => {};
  vi.mocked(syncInBackground).mockReturnValue(new Promise((resolve) => (endSync = resolve)));
  const slow = wake({ taskId: "slow" });
  expect(finish).toHaveBeenCalledTimes(1);
  await wake({ taskId: "slow", timeout: true });
  expect(finish).toHaveBeenLastCalledWith({ taskId: "slow" });
  endSync();
  await slow;
  expect(finish).toHaveBeenCalledTimes(2);
});
