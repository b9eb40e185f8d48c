import type { World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

/** Rule that replaces or changes the simulator's response to certain requests. */
export interface ResponseRule {
  method?: string;
  /** The rule applies to requests whose path and decoded query contain this string. */
  path: string;
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** Merged into the simulator's own response. Null removes a field. */
  patch?: unknown;
  delayMs?: number;
  /** Whether the response waits until the rules are deleted. */
  hold?: boolean;
  times?: number;
  /** Cuts the connection instead of responding: before the request is handled (`true`) or afterwards (`"answer"`). */
  drop?: boolean | "answer";
}

/** Returns the first rule that matches the request and isn't used up, and counts this use. */
export function takeMatchingRule(world: World, method: string, { path, query }: Pick<RequestTarget, "path" | "query">) {
  const queryParts = Object.entries(query).map(([name, value]) => `${name}=${value}`);
  const pathAndQuery = queryParts.length ? `${path}?${queryParts.join("&")}` : path;
  const rule = world.rules.find(
    (candidate) =>
      pathAndQuery.includes(candidate.path) && (candidate.method ?? method) === method && (candidate.times ?? 1) > 0,
  );
  if (rule?.times) rule.times -= 1;
  return rule;
}

export function resetResponseRules(world: World) {
  world.rules = [];
  for (const send of world.heldResponses.splice(0)) send();
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === "object" && value !== null;

/** Merges a patch into a value. To patch an array, use an object with the indexes as keys. */
export function applyPatch(value: unknown, patch: unknown): unknown {
  if (!isRecord(patch) || Array.isArray(patch)) return patch;
  const result: Record<string, unknown> = isRecord(value) ? { ...value } : {};
  for (const [key, change] of Object.entries(patch)) {
    if (change === null) delete result[key];
    else result[key] = applyPatch(result[key], change);
  }
  return Array.isArray(value) ? Object.values(result) : result;
}
