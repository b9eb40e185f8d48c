import { STATUS_CODES } from "node:http";
import type { FastifyInstance } from "fastify";
import { WebSocketServer } from "ws";
import { logRequest } from "./requestLog";
import { parseRequestUrl } from "./requestUrl";
import { takeMatchingRule } from "./responseRules";
import { SOCKET_COOKIE } from "./settings";
import { findOrCreateWorld } from "./worlds";

/** Adds the chat's WebSocket endpoint to the ship's server. */
export function addChatSocket(app: FastifyInstance) {
  const socketServer = new WebSocketServer({ noServer: true });
  app.addHook("preClose", async () => {
    for (const socket of socketServer.clients) socket.terminate();
  });
  app.server.on("upgrade", (request, connection, head) => {
    const target = parseRequestUrl(request.url ?? "");
    if (target?.path !== "/socket/websocket") return connection.destroy();
    const { worldId, root, path, query } = target;
    const world = findOrCreateWorld(request.headers, worldId);
    const headers = { ...request.headers };
    const entry = logRequest(world, { root, method: "GET", path, query, headers, body: null });
    const rule = takeMatchingRule(world, "GET", target);
    if (rule?.status) {
      entry.status = rule.status;
      return connection.end(`HTTP/1.1 ${rule.status} ${STATUS_CODES[rule.status] ?? ""}\r\nConnection: close\r\n\r\n`);
    }
    if (rule?.drop || world.network !== "ship") {
      entry.status = null;
      return connection.destroy();
    }
    entry.status = 101;
    socketServer.handleUpgrade(request, connection, head, (socket) => {
      world.sockets.set(socket, undefined);
      // An invalid frame causes an error event. Without a listener for it, the simulator would crash.
      socket.on("error", () => socket.terminate());
      socket.on("close", () => world.sockets.delete(socket));
      // Add the app's messages to the request log.
      socket.on("message", (frame) => {
        logRequest(world, { root, method: "FRAME", path, query, headers: {}, body: String(frame), status: 200 });
        const [, cookie, guest] = /^{"cookie":"(\w+)","fidelioid":"(\d+)"}$/.exec(String(frame)) ?? [];
        if (cookie === SOCKET_COOKIE) world.sockets.set(socket, guest);
      });
    });
  });
}
