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

/** On the ship's own network the cloud answers the network probe and what only it has. */
const isReachable = ({ network }: World, { root, area, path }: RequestTarget) => {
  if (network === "offline") return false;
  if (network === "cloud") return root !== "ship";
  return root !== "cloud" || path === "/myip" || area === "management" || area === "secondary";
};

/** Where the router finds a call: apart from the app's own pages, whose paths may read the same. */
export const toRoutePath = ({ area, path }: Pick<RequestTarget, "area" | "path">) => `/@${area}${path}`;

interface ServiceResponse {
  status: number;
  headers?: Record<string, string>;
  body: unknown;
}

/** Runs a call; what goes wrong in it is an answer too. */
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

/** A rule with a status or a body of its own takes the place of the work, unless it patches the answer. */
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

/** As the answer's type and bytes; texts are marked as such, everything else is JSON. */
function encodeBody(body: unknown): [type: string, content: string | Buffer] {
  if (body instanceof FileResponse) return [body.type, body.content];
  if (typeof body === "string") return ["text/plain; charset=utf-8", body];
  return ["application/json; charset=utf-8", JSON.stringify(body)];
}

/** Shorter ones aren't worth the work. */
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

/** One request's way through a world: log, line, rules, work, answer. */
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
    // Browsers send a request again when a connection used before ends in silence; a stray byte stops them.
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
      // The calls are listed as the first brand's app sends them.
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
