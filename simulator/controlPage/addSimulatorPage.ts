/*
 * Registers the control page's GET routes: the page, a link for joining a world, two static files
 * and the pictures. The page and the join link both set a cookie that ties the browser to a world.
 * After each change, `choose.js` fetches the page again, so it mustn't be cached.
 */
import { readFile } from "node:fs/promises";
import type { FastifyInstance } from "fastify";
import { createWorldCookie, findOrCreateWorld } from "../http/worlds";
import { getPictureSvg } from "../pictures/getPictureSvg";
import { renderSimulatorPage } from "./renderSimulatorPage";

export function addSimulatorPage(app: FastifyInstance) {
  app.get("/simulator", (request, reply) => {
    const world = findOrCreateWorld(request.headers);
    return reply
      .header("set-cookie", createWorldCookie(world))
      .header("cache-control", "no-store")
      .type("text/html; charset=utf-8")
      .send(renderSimulatorPage(world));
  });
  // Moves another browser into this world so that two guests can chat.
  app.get<{ Params: { id: string } }>("/simulator/join/:id(^\\w+$)", (request, reply) =>
    reply.header("set-cookie", createWorldCookie(findOrCreateWorld(request.headers, request.params.id))).redirect("/"),
  );
  for (const [file, type] of [
    ["style.css", "text/css; charset=utf-8"],
    ["choose.js", "text/javascript; charset=utf-8"],
  ] as const) {
    // Reads the file on each request, so an edit shows without a restart. The path is relative to
    // this module.
    app.get(`/simulator/${file}`, async (_request, reply) => {
      return reply.type(type).send(await readFile(new URL(file, import.meta.url)));
    });
  }
  app.get<{ Params: { name: string } }>("/simulator/pictures/:name.svg", (request, reply) => {
    const pictureSvg = getPictureSvg(request.params.name);
    // An unknown name gives a 404 with an empty body.
    return pictureSvg
      ? reply.type("image/svg+xml").header("cache-control", "max-age=3600").send(pictureSvg)
      : reply.code(404).send("");
  });
}
