import { execFile } from "node:child_process";
import { createHash } from "node:crypto";
import { readdir, readFile, rm, writeFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { basename } from "node:path";
import { promisify } from "node:util";
import type { Plugin } from "vite";

const DRAW_SCRIPT = "scripts/vite/drawMapTiles.ts";
const VIRTUAL_MODULE = "virtual:map-tiles";

/** Returns a hash that changes when the drawing script or the map data changes. */
async function computeTilesVersion() {
  const worldAtlasPackage = createRequire(import.meta.url).resolve("world-atlas/package.json");
  const hash = createHash("sha256");
  for (const file of [DRAW_SCRIPT, worldAtlasPackage]) hash.update(await readFile(file));
  return hash.digest("hex");
}

async function drawOutdatedTiles(folder: string) {
  const version = await computeTilesVersion();
  const drawnVersion = await readFile(`${folder}/version.txt`, "utf8").catch(() => "");
  if (drawnVersion === version) return;
  await rm(folder, { recursive: true, force: true });
  await promisify(execFile)(process.execPath, ["--import", "tsx", DRAW_SCRIPT, folder]);
  await writeFile(`${folder}/version.txt`, version);
}

/**
 * Adds the world map tiles to the build, and lets the app import the list of tiles. There are thousands of files, so a
 * separate process draws them during the first build, and later builds keep them.
 */
export function addMapTiles(): Plugin {
  let folder = "";
  let drawing: Promise<void> | undefined;
  const ensureTilesDrawn = () => {
    drawing ??= drawOutdatedTiles(folder);
    return drawing;
  };
  return {
    name: "add-map-tiles",
    config: () => ({ build: { emptyOutDir: false } }),
    configResolved({ build }) {
      folder = `${build.outDir}/maptiles`;
    },
    buildStart() {
      // Ignore an error here. `load` waits for the same promise and reports the error.
      if (this.environment.mode === "build") ensureTilesDrawn().catch(() => undefined);
    },
    resolveId: (id) => (id === VIRTUAL_MODULE ? `\0${VIRTUAL_MODULE}` : undefined),
    async load(id) {
      if (id !== `\0${VIRTUAL_MODULE}`) return;
      await ensureTilesDrawn();
      return `export default ${await readFile(`${folder}/world.json`, "utf8")}`;
    },
    async writeBundle({ dir = "" }, bundle) {
      await ensureTilesDrawn();
      // Delete the files of earlier builds.
      const written = new Set(Object.keys(bundle).map((name) => basename(name)));
      const old = (await readdir(`${dir}/assets`)).filter((name) => !written.has(name.replace(/\.br$/, "")));
      await Promise.all(old.map((name) => rm(`${dir}/assets/${name}`)));
    },
  };
}
