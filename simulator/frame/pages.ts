import { readFile, stat } from "node:fs/promises";
import { extname, join, normalize, sep } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import type { FastifyInstance } from "fastify";
import type { World } from "../world/World";
import { mapTile, type TileParams } from "./mapTile";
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
  app.get<{ Params: TileParams }>("/maptiles/:zoom/:x/:y", async ({ params }, reply) => {
    const tile = await mapTile(params);
    if (!tile) return reply.code(404).send("");
    return reply.type("image/png").header("cache-control", "max-age=3600").send(tile);
  });
  app.get<{ Params: { "*": string } }>("/*", async (request, reply) => {
    const path = normalize(`/${request.params["*"]}`).replaceAll(sep, "/");
    const isFileName = extname(path) !== "";
    const file =
      (await pageFile(join(folder, path))) ?? (isFileName ? undefined : await pageFile(join(folder, "index.html")));
    if (!file && path === "/version.txt") return { versionInfo: { version: "1.0.0" } };
    if (!file) return isFileName ? reply.code(404).send("") : reply.type("text/html; charset=utf-8").send(NOT_BUILT);
    reply.type(file.type).header("vary", "accept-encoding");
    reply.header("cache-control", path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache");
    const accepted = String(request.headers["accept-encoding"]);
    const packed = accepted.includes("br") && (await pageFile(join(folder, `${path}.br`)));
    if (packed) return reply.header("content-encoding", "br").send(packed.content);
    const isZipped = file.zipped && accepted.includes("gzip");
    return isZipped ? reply.header("content-encoding", "gzip").send(file.zipped) : reply.send(file.content);
  });
}
