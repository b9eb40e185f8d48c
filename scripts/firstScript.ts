import { gzipSync } from "node:zlib";
import { build, minifySync, type Rolldown } from "vite";

/** Returns the npm package, feature or `src` folder that a module belongs to. */
const getPartName = (module: string) =>
  /node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(module)?.[1] ?? /src\/(?:features\/)?[^/]+/.exec(module)?.[0] ?? "the rest";

const getCompressedSize = (code: string) => gzipSync(code).length / 1000;

/**
 * Builds the app and returns the compressed size in kB of the script that the first screen loads, and the size of each
 * of its parts, largest first. `measureChunk` returns the size of any chunk of the build.
 */
export async function buildAndMeasureScripts() {
  const { output } = (await build({ logLevel: "error" })) as Rolldown.RolldownOutput;
  const chunks = output.filter((file) => file.type === "chunk");
  const entry = chunks.find(({ isEntry }) => isEntry);
  const firstChunks = chunks.filter((chunk) => chunk === entry || entry?.imports.includes(chunk.fileName));
  const codeByPart = new Map<string, string>();
  for (const [module, { code }] of firstChunks.flatMap(({ modules }) => Object.entries(modules))) {
    const part = getPartName(module);
    codeByPart.set(part, (codeByPart.get(part) ?? "") + minifySync(module, code ?? "", { compress: false }).code);
  }
  /**
   * Returns the compressed size of a chunk and its imports in kB. Skips the chunks in `known`, and adds the measured
   * chunks to it.
   */
  const measureChunk = (fileName: string, known: Set<string>): number => {
    const chunk = chunks.find((other) => other.fileName === fileName);
    if (!chunk || known.has(fileName)) return 0;
    known.add(fileName);
    return getCompressedSize(chunk.code) + chunk.imports.reduce((sum, other) => sum + measureChunk(other, known), 0);
  };
  return {
    measureChunk,
    kB: firstChunks.reduce((sum, { code }) => sum + getCompressedSize(code), 0),
    parts: [...codeByPart]
      .map(([part, code]): [string, number] => [part, getCompressedSize(code)])
      .sort(([, a], [, b]) => b - a),
  };
}
