import { gzipSync } from "node:zlib";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { FLEET_CODE } from "../world/brand";
import { findSession } from "../world/sessions";
import type { World } from "../world/World";
import type { Address } from "./address";
import { type AnswerRule, patched, takeRule } from "./answerRules";
import { notFound, Refusal } from "./refusal";
import { logRequest } from "./requestLog";
import { type Call, File, type Service } from "./Service";
import { worldFor } from "./worlds";

/** Addresses as they came, before the router saw them rewritten. */
export const addresses = new WeakMap<FastifyRequest["raw"], Address>();

/** On the ship's own network the cloud answers the network probe and what only it has. */
const isReachable = ({ network }: World, { root, area, path }: Address) => {
  if (network === "offline") return false;
  if (network === "cloud") return root !== "ship";
  return root !== "cloud" || path === "/myip" || area === "management" || area === "secondary";
};

/** Where the router finds a call: apart from the app's own pages, whose paths may read the same. */
export const routePath = ({ area, path }: Pick<Address, "area" | "path">) => `/@${area}${path}`;

interface Answer {
  status: number;
  headers?: Record<string, string>;
  body: unknown;
}

/** Runs a call; what goes wrong in it is an answer too. */
async function answerOf(work: (call: Call) => unknown, call: Call): Promise<Answer> {
  try {
    const body = await work(call);
    return { status: body === undefined ? 204 : 200, body };
  } catch (error) {
    if (error instanceof Refusal) return { status: error.status, body: error.body };
    console.error(error);
    return { status: 500, body: new Refusal(500, "ZOVID-9999", "Internal error").body };
  }
}

/** A rule with a status or a body of its own takes the place of the work, unless it patches the answer. */
async function ruledAnswer(own: () => Promise<Answer>, rule?: AnswerRule): Promise<Answer> {
  const { status, headers, body, patch } = rule ?? {};
  if (patch === undefined && (status !== undefined || body !== undefined))
    return { status: status ?? 200, headers, body };
  const answer = await own();
  return {
    status: status ?? answer.status,
    headers,
    body: patch === undefined ? answer.body : patched(answer.body, patch),
  };
}

/** As the answer's type and bytes; texts are marked as such, everything else is JSON. */
function encoded(body: unknown): [type: string, content: string | Buffer] {
  if (body instanceof File) return [body.type, body.content];
  if (typeof body === "string") return ["text/plain; charset=utf-8", body];
  return ["application/json; charset=utf-8", JSON.stringify(body)];
}

/** Shorter ones aren't worth the work. */
const ZIPPED_FROM = 1500;

function send(reply: FastifyReply, { status, headers = {}, body }: Answer) {
  reply.code(status);
  if (body instanceof File) reply.headers(body.headers);
  if (body === undefined) return reply.headers(headers).send();
  const [type, content] = encoded(body);
  reply.type(type).headers(headers);
  const isZipped = content.length >= ZIPPED_FROM && reply.request.headers["accept-encoding"]?.includes("gzip");
  return isZipped ? reply.header("content-encoding", "gzip").send(gzipSync(content)) : reply.send(content);
}

/** One request's way through a world: log, line, rules, work, answer. */
async function serve(request: FastifyRequest, reply: FastifyReply, work: (call: Call) => unknown) {
  const address = addresses.get(request.raw);
  if (!address) return reply.code(404).send();
  const { worldId, root, path, query } = address;
  const world = worldFor(request.headers, worldId);
  const { method, headers, body } = request;
  const entry = logRequest(world, { root, method, path, query, headers: { ...headers }, body });
  const cut = () => {
    entry.status = null;
    reply.hijack();
    // Browsers send a request again when a connection used before ends in silence; a stray byte stops them.
    request.raw.socket.end("-");
  };
  reply.header("connection", "close").header("cache-control", "no-store");
  if (!isReachable(world, address)) return cut();
  const rule = takeRule(world, method, address);
  if (rule?.drop === true) return cut();
  const call: Call = {
    world,
    root,
    params: request.params as Record<string, string>,
    query,
    headers: headers as Call["headers"],
    body: typeof body === "object" && body !== null ? (body as Call["body"]) : {},
    markNeverExpected: () => {
      entry.neverExpected = true;
    },
  };
  const answer = await ruledAnswer(() => answerOf(work, call), rule);
  if (rule?.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
  if (rule?.hold) await new Promise<void>((resolve) => world.held.push(resolve));
  if (rule?.drop) return cut();
  entry.status = answer.status;
  return send(reply, answer);
}

const needsToken = new Refusal(401, "ZOVID-5010", "Sign in first");

export function addServices(app: FastifyInstance, services: Service[]) {
  const add = (area: Address["area"], address: string, work: (call: Call) => unknown) => {
    const [method = "", path = ""] = address.split(" ");
    app.route({
      method,
      // The calls are listed as the first brand's app sends them.
      url: routePath({ area, path: path.replace("/QMR", `/${FLEET_CODE}`) }),
      handler: (...exchange) => serve(...exchange, work),
    });
  };
  for (const { area = "guest", open = {}, signedIn = {}, neverExpected = [] } of services) {
    for (const [address, work] of Object.entries(open)) add(area, address, work);
    for (const [address, work] of Object.entries(signedIn)) {
      add(area, address, (call) => {
        const session = findSession(call.world, call.headers.authtoken);
        if (!session) throw needsToken;
        return work({ ...call, session, account: session.account });
      });
    }
    for (const address of neverExpected) {
      add(area, address, (call) => {
        call.markNeverExpected();
        throw notFound(address);
      });
    }
  }
  app.all("/@*", (request, reply) =>
    serve(request, reply, () => {
      throw notFound(`${request.method} ${addresses.get(request.raw)?.path}`);
    }),
  );
}
