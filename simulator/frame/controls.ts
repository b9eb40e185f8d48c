/*
 * Registers the HTTP calls that create and change a world, add and delete answer rules, list
 * recorded requests and act on chat sockets. Bodies for worlds and rules first pass through
 * `checked`, which tests each field against a table and rejects the request at the first bad one.
 * Apart from creation, each call finds its world through the request's headers.
 */
import type { FastifyInstance, FastifyRequest } from "fastify";
import { whoCanSignIn } from "../world/accounts";
import { isDay, readWallClock, toWallClock } from "../world/days";
import { isFlag } from "../world/flags";
import { changeWorld, shipTime, type World, type WorldFields } from "../world/World";
import { type AnswerRule, deleteRules } from "./answerRules";
import { newWorld, worldCookie, worldFor } from "./worlds";

/**
 * Requires a check for each field, optional ones included, so a field added to the type without a
 * check here doesn't compile.
 */
type Checks<Fields> = Record<keyof Fields, (value: unknown) => boolean>;

const oneOf =
  (...values: unknown[]) =>
  (value: unknown) =>
    values.includes(value);

const isText = (value: unknown) => typeof value === "string";
/**
 * `typeof null` is "object" too, hence the second test.
 */
const isRecord = (value: unknown) => typeof value === "object" && value !== null;
const isAnything = () => true;

const WORLD_CHECKS: Checks<WorldFields> = {
  scenario: oneOf("precruise", "onboard", "ashore", "nocruise"),
  network: oneOf("ship", "cloud", "offline"),
  now: (value) => isText(value) && !Number.isNaN(readWallClock(String(value))),
  offsetHours: Number.isFinite,
  embarks: isDay,
  platform: oneOf("app", "web"),
  phone: oneOf("ios", "android", null),
  // Either a preset name or an object whose keys are all known flags. The flags' values aren't
  // checked, and an empty object passes.
  flags: (value) => oneOf("all", "built-in")(value) || (isRecord(value) && Object.keys(value).every(isFlag)),
  reservations: oneOf("now", "pending", "confirmed", "denied"),
  events: (value) => isRecord(value) && Object.values(value as object).every(isRecord),
};

const RULE_CHECKS: Checks<AnswerRule> = {
  method: isText,
  path: isText,
  status: Number.isInteger,
  headers: isRecord,
  body: isAnything,
  patch: isAnything,
  delayMs: Number.isFinite,
  hold: oneOf(true, false),
  times: Number.isInteger,
  drop: oneOf(true, false, "answer"),
};

/** A misspelt field would leave a test green for the wrong reason. */
function checked<Fields>(body: unknown, checks: Checks<Fields>): Partial<Fields> {
  for (const [name, value] of Object.entries(body ?? {})) {
    // The name is tested first: an unknown one has no check to call, and `hasOwn` keeps inherited
    // names such as "toString" from counting as fields.
    if (!Object.hasOwn(checks, name) || !checks[name as keyof Fields](value)) {
      // Fastify takes the response's status from `statusCode`.
      throw Object.assign(new Error(`${name}: ${JSON.stringify(value)} isn't possible`), { statusCode: 400 });
    }
  }
  // A missing body counts as no fields, so a world can be created without any settings.
  return (body ?? {}) as Partial<Fields>;
}

const summary = (world: World) => ({
  id: world.id,
  now: toWallClock(shipTime(world)),
  guests: whoCanSignIn(world),
});

/** The calls by which people and tests set up their world. */
export function addControls(app: FastifyInstance) {
  const worldOf = ({ headers }: FastifyRequest) => worldFor(headers, headers.world as string | undefined);

  app.post("/simulator/world", (request, reply) => {
    const world = newWorld(checked(request.body, WORLD_CHECKS));
    return reply.header("set-cookie", worldCookie(world)).send(summary(world));
  });
  app.patch("/simulator/world", (request, reply) => {
    const world = worldOf(request);
    // `checked` runs before `changeWorld`, so one bad field leaves the whole world as it was.
    changeWorld(world, checked(request.body, WORLD_CHECKS));
    return reply.header("set-cookie", worldCookie(world)).send(summary(world));
  });
  app.post("/simulator/answers", (request, reply) => {
    // The empty path comes first so that a path in the body replaces it.
    worldOf(request).rules.push({ path: "", ...checked(request.body, RULE_CHECKS) });
    return reply.code(204).send();
  });
  app.delete("/simulator/answers", (request, reply) => {
    deleteRules(worldOf(request));
    return reply.code(204).send();
  });
  app.get("/simulator/requests", (request) => {
    const { since = "0" } = request.query as { since?: string };
    // Numbers are compared exclusively: `since=12` returns requests from 13 on.
    return worldOf(request).requests.filter(({ n }) => n > Number(since));
  });
  app.post("/simulator/chat", (request, reply) => {
    const { frame, close, cut } = (request.body ?? {}) as { frame?: unknown; close?: number; cut?: boolean };
    // Sending comes before closing, so one call can deliver a last frame and then end the
    // connection. A string is sent unchanged, anything else as JSON.
    for (const socket of worldOf(request).sockets.keys()) {
      if (frame !== undefined) socket.send(typeof frame === "string" ? frame : JSON.stringify(frame));
      if (close !== undefined) socket.close(close);
      if (cut) socket.terminate();
    }
    return reply.code(204).send();
  });
}
