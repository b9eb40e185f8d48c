import { readFile } from "node:fs/promises";
import type { FastifyInstance } from "fastify";
import { worldCookie, worldFor } from "../frame/worlds";
import { picture } from "../pictures/picture";
import { simulatorPage } from "./page";

export function addSimulatorPage(app: FastifyInstance) {
  app.get("/simulator", (request, reply) => {
    const world = worldFor(request.headers);
    return reply
      .header("set-cookie", worldCookie(world))
      .header("cache-control", "no-store")
      .type("text/html; charset=utf-8")
      .send(simulatorPage(world));
  });
  // Brings another browser into this world, so that two guests can meet.
  app.get<{ Params: { id: string } }>("/simulator/join/:id(^\\w+$)", (request, reply) =>
    reply.header("set-cookie", worldCookie(worldFor(request.headers, request.params.id))).redirect("/"),
  );
  for (const [file, type] of [
    ["style.css", "text/css; charset=utf-8"],
    ["choose.js", "text/javascript; charset=utf-8"],
  ] as const) {
    app.get(`/simulator/${file}`, async (_request, reply) => {
      return reply.type(type).send(await readFile(new URL(file, import.meta.url)));
    });
  }
  app.get<{ Params: { name: string } }>("/simulator/pictures/:name.svg", (request, reply) => {
    const found = picture(request.params.name);
    return found
      ? reply.type("image/svg+xml").header("cache-control", "max-age=3600").send(found)
      : reply.code(404).send("");
  });
}
