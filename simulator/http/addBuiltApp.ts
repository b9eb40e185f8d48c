import { readFile, stat } from "node:fs/promises";
import { extname, join, normalize, sep } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import type { FastifyInstance } from "fastify";
import type { World } from "../world/World";
import { readMapTile, type TileParams } from "./readMapTile";
import { createSettingsScript } from "./settings";
import { createWorldCookie, findOrCreateWorld } from "./worlds";

const MIME_TYPES: Record<string, string> = {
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

interface StaticFile {
  changed: number;
  type: string;
  content: Buffer;
  /** Gzipped content. Only for text files. */
  zipped?: Buffer;
}

const cachedFiles = new Map<string, StaticFile>();

async function readStaticFile(path: string): Promise<StaticFile | undefined> {
  const stats = await stat(path).catch(() => undefined);
  if (!stats?.isFile()) return undefined;
  const cached = cachedFiles.get(path);
  if (cached?.changed === stats.mtimeMs) return cached;
  const content = await readFile(path);
  const type = MIME_TYPES[extname(path)] ?? "application/octet-stream";
  const isText = /^text|json|svg/.test(type);
  const file = { changed: stats.mtimeMs, type, content, zipped: isText ? await promisify(gzip)(content) : undefined };
  cachedFiles.set(path, file);
  return file;
}

/** Returns the script that simulates the phone's native shell, or an empty string if the app runs in a browser. */
async function getPhoneScript({ phone }: World) {
  if (!phone) return "";
  const script = await readFile(new URL("../phone.js", import.meta.url), "utf8");
  return `window.phonePlatform = "${phone}";\n${script}\n`;
}

const NOT_BUILT_PAGE = `<!doctype html><title>Guest app</title><p>The app hasn't been built yet. Run <code>npm run build</code>.`;

/**
 * Serves the built app's files. They are available even when the simulated network is offline, because a real phone has
 * them installed.
 */
export function addBuiltApp(app: FastifyInstance, folder: string) {
  app.get("/config", async (request, reply) => {
    const world = findOrCreateWorld(request.headers);
    return reply
      .header("set-cookie", createWorldCookie(world))
      .header("cache-control", "no-store")
      .type("text/javascript; charset=utf-8")
      .send((await getPhoneScript(world)) + createSettingsScript(world));
  });
  app.get<{ Params: TileParams }>("/maptiles/:zoom/:x/:y", async ({ params }, reply) => {
    const tile = await readMapTile(params);
    if (!tile) return reply.code(404).send("");
    return reply.type("image/png").header("cache-control", "max-age=3600").send(tile);
  });
  app.get<{ Params: { "*": string } }>("/*", async (request, reply) => {
    const path = normalize(`/${request.params["*"]}`).replaceAll(sep, "/");
    const hasExtension = extname(path) !== "";
    const file =
      (await readStaticFile(join(folder, path))) ??
      (hasExtension ? undefined : await readStaticFile(join(folder, "index.html")));
    if (!file && path === "/version.txt") return { versionInfo: { version: "1.0.0" } };
    if (!file)
      return hasExtension ? reply.code(404).send("") : reply.type("text/html; charset=utf-8").send(NOT_BUILT_PAGE);
    reply.type(file.type).header("vary", "accept-encoding");
    reply.header("cache-control", path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache");
    const acceptedEncodings = String(request.headers["accept-encoding"]);
    const brotliFile = acceptedEncodings.includes("br") && (await readStaticFile(join(folder, `${path}.br`)));
    if (brotliFile) return reply.header("content-encoding", "br").send(brotliFile.content);
    const shouldGzip = file.zipped && acceptedEncodings.includes("gzip");
    return shouldGzip ? reply.header("content-encoding", "gzip").send(file.zipped) : reply.send(file.content);
  });
}
