import type { FastifyInstance, FastifyRequest } from "fastify";
import { whoCanSignIn } from "../world/accounts";
import { isDay, readWallClock } from "../world/days";
import { isFlag } from "../world/flags";
import { changeWorld, shipTime, type World, type WorldFields } from "../world/World";
import { type AnswerRule, deleteRules } from "./answerRules";
import { newWorld, worldById, worldCookie, worldOfCookie } from "./worlds";

const oneOf =
  (...values: unknown[]) =>
  (value: unknown) =>
    values.includes(value);

const FIELD_CHECKS: Record<keyof WorldFields, (value: unknown) => boolean> = {
  scenario: oneOf("precruise", "onboard", "ashore", "nocruise"),
  network: oneOf("ship", "cloud", "offline"),
  now: (value) => typeof value === "string" && !Number.isNaN(readWallClock(value)),
  offsetHours: Number.isFinite,
  embarks: isDay,
  platform: oneOf("app", "web"),
  phone: oneOf("ios", "android", null),
  flags: (value) =>
    oneOf("all", "built-in")(value) ||
    (typeof value === "object" && value !== null && Object.keys(value).every(isFlag)),
  reservations: oneOf("now", "pending", "confirmed", "denied"),
};

/** A misspelt field would leave a test green for the wrong reason. */
function checkFields(fields: Record<string, unknown>): Partial<WorldFields> {
  for (const [name, value] of Object.entries(fields)) {
    const isFine = FIELD_CHECKS[name as keyof WorldFields];
    if (!isFine?.(value))
      throw Object.assign(new Error(`${name}: ${JSON.stringify(value)} isn't possible`), { statusCode: 400 });
  }
  return fields;
}

const summary = (world: World) => ({
  id: world.id,
  now: new Date(shipTime(world)).toISOString().slice(0, 19),
  guests: whoCanSignIn(world),
});

/** The calls by which people and tests set up their world. */
export function addControls(app: FastifyInstance) {
  const worldOf = ({ headers }: FastifyRequest) =>
    (headers.world ? worldById(String(headers.world)) : worldOfCookie(headers)) ?? newWorld();

  app.post("/simulator/world", (request, reply) => {
    const world = newWorld(checkFields((request.body ?? {}) as Record<string, unknown>));
    return reply.header("set-cookie", worldCookie(world)).send(summary(world));
  });
  app.patch("/simulator/world", (request, reply) => {
    const world = worldOf(request);
    changeWorld(world, checkFields((request.body ?? {}) as Record<string, unknown>));
    return reply.header("set-cookie", worldCookie(world)).send(summary(world));
  });
  app.post("/simulator/answers", (request, reply) => {
    worldOf(request).rules.push(request.body as AnswerRule);
    return reply.code(204).send();
  });
  app.delete("/simulator/answers", (request, reply) => {
    deleteRules(worldOf(request));
    return reply.code(204).send();
  });
  app.get("/simulator/requests", (request) => {
    const { since = "0" } = request.query as { since?: string };
    return worldOf(request).requests.filter(({ n }) => n > Number(since));
  });
  app.post("/simulator/chat", (request, reply) => {
    const { frame, close, cut } = request.body as { frame?: unknown; close?: number; cut?: boolean };
    for (const socket of worldOf(request).sockets) {
      if (frame !== undefined) socket.send(typeof frame === "string" ? frame : JSON.stringify(frame));
      if (close !== undefined) socket.close(close);
      if (cut) socket.terminate();
    }
    return reply.code(204).send();
  });
}
