import type { World } from "../world/World";
import type { RequestTarget } from "./requestUrl";

/** How requests of one kind are answered, in place of the simulator's own way or on top of it. */
export interface ResponseRule {
  method?: string;
  /** A part of the path with its decoded query. */
  path: string;
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** Merged into the simulator's own answer; null removes a field. */
  patch?: unknown;
  delayMs?: number;
  /** The answer waits until the rules are deleted. */
  hold?: boolean;
  times?: number;
  /** Cuts the line: true before the work is done, "answer" after it. */
  drop?: boolean | "answer";
}

/** The first rule that fits and isn't used up; using it counts. */
export function takeMatchingRule(world: World, method: string, { path, query }: Pick<RequestTarget, "path" | "query">) {
  const queryParts = Object.entries(query).map(([name, value]) => `${name}=${value}`);
  const address = queryParts.length ? `${path}?${queryParts.join("&")}` : path;
  const rule = world.rules.find(
    (candidate) =>
      address.includes(candidate.path) && (candidate.method ?? method) === method && (candidate.times ?? 1) > 0,
  );
  if (rule?.times) rule.times -= 1;
  return rule;
}

export function resetResponseRules(world: World) {
  world.rules = [];
  for (const send of world.heldResponses.splice(0)) send();
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === "object" && value !== null;

/** Lists are patched by position. */
export function applyPatch(value: unknown, patch: unknown): unknown {
  if (!isRecord(patch) || Array.isArray(patch)) return patch;
  const result: Record<string, unknown> = isRecord(value) ? { ...value } : {};
  for (const [key, change] of Object.entries(patch)) {
    if (change === null) delete result[key];
    else result[key] = applyPatch(result[key], change);
  }
  return Array.isArray(value) ? Object.values(result) : result;
}
