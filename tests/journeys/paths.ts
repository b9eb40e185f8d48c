import type { Page } from "@playwright/test";
import { CONTENT_ROOT } from "../../simulator/world/brand";
import { dispatchAction } from "./dispatchAction";

/** Whether to open every page in every situation, as `npm run walk` does. */
export const isFullWalk = process.env.WALK === "all";

/** Row of the route table as plain data. */
export interface RouteRow {
  path?: string;
  children?: RouteRow[];
}

/**
 * Sample values for the parameters at the end of a path. They exist on the simulated ship. The first matching entry is
 * used.
 */
const PARAMETER_SAMPLES: Record<string, string> = {
  "/:bookingId": "QPT401",
  "/:conversationId": "C1",
  "/:departureID": "417031",
  "/:eventID": "2026031080",
  "/:guestIndex": "0",
  "/:id": "photos",
  "/:itemId": "latte",
  "/:loungeId": "lantern",
  "/:messageId": "M2",
  "/:restaurantKey": "SELVANTO",
  "/:root": CONTENT_ROOT,
  "/:serviceGroup": "massagetherapies",
  "/:shorexID": "417031",
  "/:step": "0",
  "/:tollardId": "410077201",
  "/:treatmentID": "8101",
  "/:venueId": "MARRIVEL",
  "/:wineId": "wine-1",
};

function fillParameters(path: string): string {
  const [start] = /.*?:\w+/.exec(path) ?? [];
  if (!start) return path || "/";
  const sample = Object.entries(PARAMETER_SAMPLES).find(([end]) => start.endsWith(end))?.[1];
  if (!sample) throw new Error(`Add a sample value for ${start} to tests/journeys/paths.ts`);
  return fillParameters(start.replace(/:\w+$/, sample) + path.slice(start.length));
}

/** Returns the paths of all rows, with sample values for their parameters. */
export function getRoutePaths(rows: RouteRow[], parent = ""): string[] {
  const paths = rows.flatMap(({ path = "", children }) => {
    const fullPath = path.startsWith("/") ? path : `${parent}/${path}`;
    const pathWithoutWildcard = fullPath.replace(/\/?\*?$/, "");
    return children ? getRoutePaths(children, pathWithoutWildcard) : fillParameters(pathWithoutWildcard);
  });
  return [...new Set(paths)];
}

/**
 * Returns the paths of all routes that exist when all feature flags are on or all are off. The sign-out path is last.
 */
export const readRoutePaths = async (page: Page) =>
  getRoutePaths(
    await page.evaluate(() => {
      const { routesFor } = window.testHooks as { routesFor(conditions: object): RouteRow[] };
      const plain = (rows: RouteRow[]): RouteRow[] =>
        rows.map(({ path, children }) => ({ path, children: children && plain(children) }));
      const allFlags = new Proxy({}, { get: () => true });
      return [{}, allFlags].flatMap((flags) => plain(routesFor({ flags })));
    }),
  ).sort((one, other) => Number(one === "/logout") - Number(other === "/logout"));

/** Opens a page without reloading the app, which is faster. `state` is the data that the previous page would pass. */
export const openPath = (page: Page, address: string, state?: object) =>
  dispatchAction(page, {
    type: "@@router/CALL_HISTORY_METHOD",
    payload: { method: "push", args: [address, state] },
  });
