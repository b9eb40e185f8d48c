import { TIME_CONSTANTS } from "#core/timeConstants";

type Reports = typeof import("./reports");

let reports: Reports | undefined;
const waitingCallbacks: ((reports: Reports) => void)[] = [];

/**
 * Calls the callback once the reports chunk has loaded, which happens after the first screen opens. Callbacks run in
 * the order they were added.
 */
export function whenReportsLoaded(callback: (reports: Reports) => void) {
  if (reports) callback(reports);
  else waitingCallbacks.push(callback);
}

export const getLoadedReports = () => reports;

/** Loads the reports chunk. Called once the first screen is open. */
export async function loadReports() {
  const loaded = await import("./reports").catch(() => undefined);
  if (!loaded) {
    setTimeout(loadReports, TIME_CONSTANTS.ONE_MINUTE_MS);
    return;
  }
  reports = loaded;
  for (const callback of waitingCallbacks.splice(0)) callback(loaded);
}
