import { gzipSync } from "node:zlib";
import { build, minifySync, type Rolldown } from "vite";

/** A package, a feature, or a folder of the app. */
const partOf = (module: string) =>
  /node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(module)?.[1] ?? /src\/(?:features\/)?[^/]+/.exec(module)?.[0] ?? "the rest";

const compressed = (code: string) => gzipSync(code).length / 1000;

/**
 * Builds the app; answers how many compressed kB of script its first screen needs, and for what, the most first. `weigh`
 * tells the same of any script of the build.
 */
export async function buildAndWeigh() {
  const { output } = (await build({ logLevel: "error" })) as Rolldown.RolldownOutput;
  const chunks = output.filter((file) => file.type === "chunk");
  const entry = chunks.find(({ isEntry }) => isEntry);
  const first = chunks.filter((chunk) => chunk === entry || entry?.imports.includes(chunk.fileName));
  const parts = new Map<string, string>();
  for (const [module, { code }] of first.flatMap(({ modules }) => Object.entries(modules))) {
    const part = partOf(module);
    parts.set(part, (parts.get(part) ?? "") + minifySync(module, code ?? "", { compress: false }).code);
  }
  /** A script and all that it imports, but for what has come already. */
  const weigh = (fileName: string, known: Set<string>): number => {
    const chunk = chunks.find((other) => other.fileName === fileName);
    if (!chunk || known.has(fileName)) return 0;
    known.add(fileName);
    return compressed(chunk.code) + chunk.imports.reduce((sum, other) => sum + weigh(other, known), 0);
  };
  return {
    weigh,
    kB: first.reduce((sum, { code }) => sum + compressed(code), 0),
    parts: [...parts].map(([part, code]): [string, number] => [part, compressed(code)]).sort(([, a], [, b]) => b - a),
  };
}
