import type { FastifyInstance } from "fastify";
import { parseRequestUrl } from "./requestUrl";

const ALLOWED_METHODS = "GET, HEAD, POST, PUT, DELETE";
const ALLOWED_HEADERS =
  "authToken, x-mobile-app, Client-Id, Content-Type, key, passphrase, Authorization, brand, clientid";

/**
 * Allows requests from pages of other origins, as the operator's servers do. Only the methods and headers that the app
 * needs are allowed.
 */
export function allowCrossOriginRequests(app: FastifyInstance) {
  app.addHook("onRequest", async ({ originalUrl, method, headers }, reply) => {
    if (!headers.origin || !parseRequestUrl(originalUrl)) return;
    reply.headers({
      "access-control-allow-origin": headers.origin,
      "access-control-allow-credentials": "true",
      vary: "origin",
    });
    if (method !== "OPTIONS") return;
    // Respond to preflight requests here, because browsers send them without a token.
    return reply
      .headers({ "access-control-allow-methods": ALLOWED_METHODS, "access-control-allow-headers": ALLOWED_HEADERS })
      .code(204)
      .send();
  });
}
