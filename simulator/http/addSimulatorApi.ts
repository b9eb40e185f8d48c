import type { FastifyInstance, FastifyRequest } from "fastify";
import { getLogins } from "../world/accounts";
import { isIsoDay, parseWallClock, toWallClock } from "../world/days";
import { isKnownFlag } from "../world/flags";
import { changeWorld, getShipTime, type World, type WorldFields } from "../world/World";
import { splitWorldPrefix } from "./requestUrl";
import { type ResponseRule, resetResponseRules } from "./responseRules";
import { addNewWorld, createWorldCookie, findOrCreateWorld } from "./worlds";

type FieldChecks<Fields> = Record<keyof Fields, (value: unknown) => boolean>;

const oneOf =
  (...values: unknown[]) =>
  (value: unknown) =>
    values.includes(value);

const isString = (value: unknown) => typeof value === "string";
const isRecord = (value: unknown) => typeof value === "object" && value !== null;
const isAnything = () => true;

const WORLD_CHECKS: FieldChecks<WorldFields> = {
  scenario: oneOf("precruise", "onboard", "ashore", "nocruise"),
  network: oneOf("ship", "cloud", "offline"),
  now: (value) => isString(value) && !Number.isNaN(parseWallClock(String(value))),
  offsetHours: Number.isFinite,
  embarks: isIsoDay,
  platform: oneOf("app", "web"),
  phone: oneOf("ios", "android", null),
  flags: (value) => oneOf("all", "built-in")(value) || (isRecord(value) && Object.keys(value).every(isKnownFlag)),
  reservations: oneOf("now", "pending", "confirmed", "denied"),
  events: (value) => isRecord(value) && Object.values(value as object).every(isRecord),
};

const RULE_CHECKS: FieldChecks<ResponseRule> = {
  method: isString,
  path: isString,
  status: Number.isInteger,
  headers: isRecord,
  body: isAnything,
  patch: isAnything,
  delayMs: Number.isFinite,
  hold: oneOf(true, false),
  times: Number.isInteger,
  drop: oneOf(true, false, "answer"),
};

/** Throws if a field is unknown or invalid. Otherwise, a test with a misspelt field could pass for the wrong reason. */
function validateFields<Fields>(body: unknown, checks: FieldChecks<Fields>): Partial<Fields> {
  for (const [name, value] of Object.entries(body ?? {})) {
    if (!Object.hasOwn(checks, name) || !checks[name as keyof Fields](value)) {
      throw Object.assign(new Error(`Unknown field or invalid value: ${name} = ${JSON.stringify(value)}`), {
        statusCode: 400,
      });
    }
  }
  return (body ?? {}) as Partial<Fields>;
}

const toWorldSummary = (world: World) => ({
  id: world.id,
  now: toWallClock(getShipTime(world)),
  guests: getLogins(world),
});

/** Adds the API for setting up a simulated world, which tests and the page /simulator use. */
export function addSimulatorApi(app: FastifyInstance) {
  const getWorld = ({ headers, originalUrl }: FastifyRequest) =>
    findOrCreateWorld(headers, splitWorldPrefix(originalUrl).worldId);

  app.post("/simulator/world", (request, reply) => {
    const world = addNewWorld(validateFields(request.body, WORLD_CHECKS));
    return reply.header("set-cookie", createWorldCookie(world)).send(toWorldSummary(world));
  });
  app.patch("/simulator/world", (request, reply) => {
    const world = getWorld(request);
    changeWorld(world, validateFields(request.body, WORLD_CHECKS));
    return reply.header("set-cookie", createWorldCookie(world)).send(toWorldSummary(world));
  });
  app.post("/simulator/answers", (request, reply) => {
    getWorld(request).rules.push({ path: "", ...validateFields(request.body, RULE_CHECKS) });
    return reply.code(204).send();
  });
  app.delete("/simulator/answers", (request, reply) => {
    resetResponseRules(getWorld(request));
    return reply.code(204).send();
  });
  app.get("/simulator/requests", (request) => {
    const { since = "0" } = request.query as { since?: string };
    return getWorld(request).requests.filter(({ n }) => n > Number(since));
  });
  app.post("/simulator/chat", (request, reply) => {
    const { frame, close, cut } = (request.body ?? {}) as { frame?: unknown; close?: number; cut?: boolean };
    for (const socket of getWorld(request).sockets.keys()) {
      if (frame !== undefined) socket.send(typeof frame === "string" ? frame : JSON.stringify(frame));
      if (close !== undefined) socket.close(close);
      if (cut) socket.terminate();
    }
    return reply.code(204).send();
  });
}
