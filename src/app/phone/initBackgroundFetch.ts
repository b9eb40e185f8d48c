import { logApp } from "#core/loggers";
import { getPlugin } from "#native/bridge";
import type { AppStore } from "../store/configureAppStore";
import { syncInBackground } from "../sync/syncInBackground";

interface BackgroundFetchPlugin {
  configure(config: { options: typeof options }): Promise<{ status?: number }>;
  addListener(event: "fetch", listener: (event: { taskId: string; timeout?: boolean }) => void): unknown;
  finish(task: { taskId: string }): unknown;
}

const options = {
  /** Minutes */
  minimumFetchInterval: 15,
  enableHeadless: false,
  stopOnTerminate: true,
  startOnBoot: false,
  forceAlarmManager: false,
  requiredNetworkType: 0,
  requiresBatteryNotLow: false,
  requiresCharging: false,
  requiresDeviceIdle: false,
  requiresStorageNotLow: false,
};

/** Registers a background task that regularly syncs the guest's data so that reminders stay correct. */
export async function initBackgroundFetch(store: AppStore) {
  logApp("initBackgroundFetch called");
  const plugin = getPlugin<BackgroundFetchPlugin>("BackgroundFetch");
  if (!plugin) return;
  const configurePromise = plugin.configure({ options });
  let lastEvent: unknown;
  plugin.addListener("fetch", async (event) => {
    lastEvent = event;
    if (!event.timeout) {
      logApp("fetch event listener calling syncNotifications");
      await syncInBackground(store);
      // Android uses the same id for all tasks. A sync that ends late must not finish the next task.
      if (lastEvent !== event) return;
    }
    // iOS restricts apps whose background tasks take too long. So when the time is up, finish the task even if the sync
    // is still running. iOS then suspends the app.
    plugin.finish({ taskId: event.taskId });
    logApp("[BackgroundFetch] Received fetch event: ", event);
  });
  const result = await configurePromise;
  const { status = 0 } = result;
  logApp("background fetch configure status: ", JSON.stringify(result, null, 2));
  if (status === 1) {
    logApp("[BackgroundFetch] The user explicitly disabled background behavior for this app or for the whole system.");
  }
  if (status === 0) {
    console.log("[BackgroundFetch] Background updates are unavailable and the user cannot enable them again.");
  }
}
