import { readFile, stat } from "node:fs/promises";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import type { FastifyInstance } from "fastify";
import type { World } from "../world/World";
import { settingsScript } from "./settings";
import { worldCookie, worldFor } from "./worlds";

const TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json",
  ".txt": "text/plain; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".webp": "image/webp",
  ".ico": "image/x-icon",
  ".woff2": "font/woff2",
  ".woff": "font/woff",
};

interface PageFile {
  changed: number;
  type: string;
  content: Buffer;
  /** Only for texts. */
  zipped?: Buffer;
}

const files = new Map<string, PageFile>();

async function pageFile(path: string): Promise<PageFile | undefined> {
  const found = await stat(path).catch(() => undefined);
  if (!found?.isFile()) return undefined;
  const kept = files.get(path);
  if (kept?.changed === found.mtimeMs) return kept;
  const content = await readFile(path);
  const type = TYPES[extname(path)] ?? "application/octet-stream";
  const isText = /^text|json|svg/.test(type);
  const file = { changed: found.mtimeMs, type, content, zipped: isText ? await promisify(gzip)(content) : undefined };
  files.set(path, file);
  return file;
}

type Tile = string | Tile[];

/** Tiles of the map without a file of their own show nothing but "sea" or "land"; the plan beside them says which. */
async function plainTile(folder: string, path: string) {
  const [zoom, x, y] = (/^\/maptiles\/(\d)\/(\d+)\/(\d+)\.png$/.exec(path) ?? []).slice(1).map(Number);
  const plan = zoom !== undefined && (await pageFile(join(folder, "maptiles/world.json")));
  if (!plan || x === undefined || y === undefined) return undefined;
  let tile: Tile | undefined = JSON.parse(plan.content.toString());
  for (let bit = zoom - 1; Array.isArray(tile); bit -= 1) tile = tile[2 * ((x >> bit) & 1) + ((y >> bit) & 1)];
  return pageFile(join(folder, `maptiles/${tile}.png`));
}

/** The stand-in for the native shell; nothing in a browser. */
async function phoneScript({ phone }: World) {
  if (!phone) return "";
  const script = await readFile(new URL("../phone/phone.js", import.meta.url), "utf8");
  return `window.phonePlatform = "${phone}";\n${script}\n`;
}

const NOT_BUILT = `<!doctype html><title>Guest app</title><p>The app isn't built yet: <code>npm run build</code>.`;

/** The built app, as it would lie on the phone: it answers whatever the network does. */
export function addPages(app: FastifyInstance, folder: string) {
  app.get("/config", async (request, reply) => {
    const world = worldFor(request.headers);
    return reply
      .header("set-cookie", worldCookie(world))
      .header("cache-control", "no-store")
      .type("text/javascript; charset=utf-8")
      .send((await phoneScript(world)) + settingsScript(world));
  });
  app.get<{ Params: { "*": string } }>("/*", async (request, reply) => {
    const path = normalize(`/${request.params["*"]}`);
    const isFileName = extname(path) !== "";
    const file =
      (await pageFile(join(folder, path))) ??
      (isFileName ? await plainTile(folder, path) : await pageFile(join(folder, "index.html")));
    if (!file && path === "/version.txt") return { versionInfo: { version: "1.0.0" } };
    if (!file) return isFileName ? reply.code(404).send("") : reply.type("text/html; charset=utf-8").send(NOT_BUILT);
    reply.type(file.type).header("vary", "accept-encoding");
    reply.header("cache-control", path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache");
    const isZipped = file.zipped && String(request.headers["accept-encoding"]).includes("gzip");
    return isZipped ? reply.header("content-encoding", "gzip").send(file.zipped) : reply.send(file.content);
  });
}
