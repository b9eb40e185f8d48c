import { TIME_CONSTANTS } from "#core/timeConstants";

type Reports = typeof import("./reports");

let reports: Reports | undefined;
const waiting: ((reports: Reports) => void)[] = [];

/** The reports' script comes after the first screen. What there is to tell before that waits for it, in order. */
export function whenReportsLoaded(tell: (reports: Reports) => void) {
  if (reports) tell(reports);
  else waiting.push(tell);
}

export const getLoadedReports = () => reports;

/** Start-up calls it once the first screen stands. */
export async function loadReports() {
  const loaded = await import("./reports").catch(() => undefined);
  if (!loaded) {
    setTimeout(loadReports, TIME_CONSTANTS.ONE_MINUTE_MS);
    return;
  }
  reports = loaded;
  for (const tell of waiting.splice(0)) tell(loaded);
}
