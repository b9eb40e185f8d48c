import type { FastifyInstance } from "fastify";
import { addresses } from "./serve";

const METHODS = "GET, HEAD, POST, PUT, DELETE";
const HEADERS = "authToken, x-mobile-app, Client-Id, Content-Type, key, passphrase, Authorization, brand, clientid";

/** The servers serve pages of other origins, too, as the operator's do: exactly what the app needs, and no more. */
export function admitOtherOrigins(app: FastifyInstance) {
  app.addHook("onRequest", async ({ raw, method, headers }, reply) => {
    if (!headers.origin || !addresses.has(raw)) return;
    reply.headers({
      "access-control-allow-origin": headers.origin,
      "access-control-allow-credentials": "true",
      vary: "origin",
    });
    if (method !== "OPTIONS") return;
    // Browsers ask this without any token.
    return reply
      .headers({ "access-control-allow-methods": METHODS, "access-control-allow-headers": HEADERS })
      .code(204)
      .send();
  });
}
