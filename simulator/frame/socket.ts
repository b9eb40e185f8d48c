import { STATUS_CODES } from "node:http";
import type { FastifyInstance } from "fastify";
import { WebSocketServer } from "ws";
import { readAddress } from "./address";
import { takeRule } from "./answerRules";
import { logRequest } from "./requestLog";
import { SOCKET_COOKIE } from "./settings";
import { worldFor } from "./worlds";

/** The chat's line to the phone, on the ship's server. */
export function addChatSocket(app: FastifyInstance) {
  const sockets = new WebSocketServer({ noServer: true });
  app.addHook("preClose", async () => {
    for (const socket of sockets.clients) socket.terminate();
  });
  app.server.on("upgrade", (request, line, head) => {
    const address = readAddress(request.url ?? "");
    if (address?.path !== "/socket/websocket") return line.destroy();
    const { worldId, root, path, query } = address;
    const world = worldFor(request.headers, worldId);
    const headers = { ...request.headers };
    const entry = logRequest(world, { root, method: "GET", path, query, headers, body: null });
    const rule = takeRule(world, "GET", address);
    if (rule?.status) {
      entry.status = rule.status;
      return line.end(`HTTP/1.1 ${rule.status} ${STATUS_CODES[rule.status] ?? ""}\r\nConnection: close\r\n\r\n`);
    }
    if (rule?.drop || world.network !== "ship") {
      entry.status = null;
      return line.destroy();
    }
    entry.status = 101;
    sockets.handleUpgrade(request, line, head, (socket) => {
      world.sockets.set(socket, undefined);
      // A frame that can't be read closes this line; unheard, it would end the simulator.
      socket.on("error", () => socket.terminate());
      socket.on("close", () => world.sockets.delete(socket));
      // What the app says here is part of what the world was asked.
      socket.on("message", (frame) => {
        logRequest(world, { root, method: "FRAME", path, query, headers: {}, body: String(frame), status: 200 });
        const [, cookie, guest] = /^{"cookie":"(\w+)","fidelioid":"(\d+)"}$/.exec(String(frame)) ?? [];
        if (cookie === SOCKET_COOKIE) world.sockets.set(socket, guest);
      });
    });
  });
}
