import { gzipSync } from "node:zlib";
import { build, minifySync, type Rolldown } from "vite";

/** A package, a feature, or a folder of the app. */
const partOf = (module: string) =>
  /node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(module)?.[1] ?? /src\/(?:features\/)?[^/]+/.exec(module)?.[0] ?? "the rest";

/** Builds the app; answers what the script of its first screen consists of, in compressed kB, the biggest parts first. */
export async function buildAndWeigh(): Promise<[string, number][]> {
  const { output } = (await build({ logLevel: "error" })) as Rolldown.RolldownOutput;
  const chunks = output.filter((file) => file.type === "chunk");
  const entry = chunks.find(({ isEntry }) => isEntry);
  const first = chunks.filter((chunk) => chunk === entry || entry?.imports.includes(chunk.fileName));
  const parts = new Map<string, string>();
  for (const [module, { code }] of first.flatMap(({ modules }) => Object.entries(modules))) {
    const part = partOf(module);
    parts.set(part, (parts.get(part) ?? "") + minifySync(module, code ?? "", { compress: false }).code);
  }
  return [...parts]
    .map(([part, code]): [string, number] => [part, gzipSync(code).length / 1000])
    .sort(([, a], [, b]) => b - a);
}
