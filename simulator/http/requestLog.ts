import { getUtcTime, type World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

/** What a world was asked. `at` is the world's time. */
export interface LoggedRequest {
  n: number;
  at: number;
  root: RequestTarget["root"];
  method: string;
  /** Behind the root, as the services name it. */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
  /** Null when the line was cut, missing while the answer is due. */
  status?: number | null;
  /** The app has no business asking this. */
  neverExpected?: true;
}

export function logRequest(world: World, request: Omit<LoggedRequest, "n" | "at">): LoggedRequest {
  const entry = { n: (world.requests.at(-1)?.n ?? 0) + 1, at: getUtcTime(world), ...request };
  world.requests.push(entry);
  return entry;
}
