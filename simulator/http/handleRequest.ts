import { gzipSync } from "node:zlib";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { FLEET_CODE } from "../world/brand";
import { findSession } from "../world/sessions";
import type { World } from "../world/World";
import { HttpError, notFound } from "./HttpError";
import { logRequest } from "./requestLog";
import { parseRequestUrl, type RequestTarget } from "./requestUrl";
import { applyPatch, type ResponseRule, takeMatchingRule } from "./responseRules";
import { type Call, FileResponse, type Service } from "./Service";
import { findOrCreateWorld } from "./worlds";

/**
 * Whether a server can be reached on the world's network. On the ship's Wi-Fi, the cloud only responds to the network
 * check and to requests that the ship's servers can't handle.
 */
const isReachable = ({ network }: World, { root, area, path }: RequestTarget) => {
  if (network === "offline") return false;
  if (network === "cloud") return root !== "ship";
  return root !== "cloud" || path === "/myip" || area === "management" || area === "secondary";
};

/** Returns the router path for a request. The prefix is needed because a page of the app may have the same path. */
export const toRoutePath = ({ area, path }: Pick<RequestTarget, "area" | "path">) => `/@${area}${path}`;

interface ServiceResponse {
  status: number;
  headers?: Record<string, string>;
  body: unknown;
}

/** Runs a handler. If it throws an error, returns the matching error response. */
async function runHandler(handler: (call: Call) => unknown, call: Call): Promise<ServiceResponse> {
  try {
    const body = await handler(call);
    return { status: body === undefined ? 204 : 200, body };
  } catch (error) {
    if (error instanceof HttpError) return { status: error.status, body: error.body };
    console.error(error);
    return { status: 500, body: new HttpError(500, "ZOVID-9999", "Internal error").body };
  }
}

/** Applies a rule to the response. If the rule has a status or a body but no patch, the handler doesn't run. */
async function applyResponseRule(
  getResponse: () => Promise<ServiceResponse>,
  rule?: ResponseRule,
): Promise<ServiceResponse> {
  const { status, headers, body, patch } = rule ?? {};
  if (patch === undefined && (status !== undefined || body !== undefined))
    return { status: status ?? 200, headers, body };
  const response = await getResponse();
  return {
    status: status ?? response.status,
    headers,
    body: patch === undefined ? response.body : applyPatch(response.body, patch),
  };
}

/** Returns the content type and the encoded body. Strings are sent as text, other values as JSON. */
function encodeBody(body: unknown): [type: string, content: string | Buffer] {
  if (body instanceof FileResponse) return [body.type, body.content];
  if (typeof body === "string") return ["text/plain; charset=utf-8", body];
  return ["application/json; charset=utf-8", JSON.stringify(body)];
}

/** Shorter responses aren't compressed, because that would save too little. */
const MIN_GZIP_LENGTH = 1500;

function sendResponse(reply: FastifyReply, { status, headers = {}, body }: ServiceResponse) {
  reply.code(status);
  if (body instanceof FileResponse) reply.headers(body.headers);
  if (body === undefined) return reply.headers(headers).send();
  const [type, content] = encodeBody(body);
  reply.type(type).headers(headers);
  const shouldGzip = content.length >= MIN_GZIP_LENGTH && reply.request.headers["accept-encoding"]?.includes("gzip");
  return shouldGzip ? reply.header("content-encoding", "gzip").send(gzipSync(content)) : reply.send(content);
}

/** Handles a request: logs it, checks the network, applies the rules, runs the handler and sends the response. */
async function handleRequest(request: FastifyRequest, reply: FastifyReply, handler: (call: Call) => unknown) {
  const target = parseRequestUrl(request.originalUrl);
  if (!target) return reply.code(404).send();
  const { worldId, root, path, query } = target;
  const world = findOrCreateWorld(request.headers, worldId);
  const { method, headers, body } = request;
  const logEntry = logRequest(world, { root, method, path, query, headers: { ...headers }, body });
  const dropConnection = () => {
    logEntry.status = null;
    reply.hijack();
    // Browsers repeat a request if a reused connection closes without a response. A stray byte prevents that.
    request.raw.socket.end("-");
  };
  reply.header("connection", "close").header("cache-control", "no-store");
  if (!isReachable(world, target)) return dropConnection();
  const rule = takeMatchingRule(world, method, target);
  if (rule?.drop === true) return dropConnection();
  const call: Call = {
    world,
    root,
    params: request.params as Record<string, string>,
    query,
    headers: headers as Call["headers"],
    body: typeof body === "object" && body !== null ? (body as Call["body"]) : {},
    markNeverExpected: () => {
      logEntry.neverExpected = true;
    },
  };
  const response = await applyResponseRule(() => runHandler(handler, call), rule);
  if (rule?.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
  if (rule?.hold) await new Promise<void>((resolve) => world.heldResponses.push(resolve));
  if (rule?.drop) return dropConnection();
  logEntry.status = response.status;
  return sendResponse(reply, response);
}

const missingTokenError = new HttpError(401, "ZOVID-5010", "Sign in first");

export function addServices(app: FastifyInstance, services: Service[]) {
  const addRoute = (area: RequestTarget["area"], route: string, handler: (call: Call) => unknown) => {
    const [method = "", path = ""] = route.split(" ");
    app.route({
      method,
      // The paths in the services contain the code of one brand. Replace it with the code of the brand being built.
      url: toRoutePath({ area, path: path.replace("/QMR", `/${FLEET_CODE}`) }),
      handler: (...exchange) => handleRequest(...exchange, handler),
    });
  };
  for (const { area = "guest", open = {}, signedIn = {}, neverExpected = [] } of services) {
    for (const [route, handler] of Object.entries(open)) addRoute(area, route, handler);
    for (const [route, handler] of Object.entries(signedIn)) {
      addRoute(area, route, (call) => {
        const session = findSession(call.world, call.headers.authtoken);
        if (!session) throw missingTokenError;
        return handler({ ...call, session, account: session.account });
      });
    }
    for (const route of neverExpected) {
      addRoute(area, route, (call) => {
        call.markNeverExpected();
        throw notFound(route);
      });
    }
  }
  app.all("/@*", (request, reply) =>
    handleRequest(request, reply, () => {
      throw notFound(`${request.method} ${parseRequestUrl(request.originalUrl)?.path}`);
    }),
  );
}
