import { getUtcTime, type World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

/** Request that a world has received. `at` is the time in the simulated world. */
export interface LoggedRequest {
  n: number;
  at: number;
  root: RequestTarget["root"];
  method: string;
  /** Path after the server's root, e.g. "/shipinfo/v1.0.0/ship". */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
  /** Null if the connection was cut. Missing until the response is sent. */
  status?: number | null;
  /** Set if the app should never send this request. */
  neverExpected?: true;
}

export function logRequest(world: World, request: Omit<LoggedRequest, "n" | "at">): LoggedRequest {
  const entry = { n: (world.requests.at(-1)?.n ?? 0) + 1, at: getUtcTime(world), ...request };
  world.requests.push(entry);
  return entry;
}
