import { readdirSync } from "node:fs";
import { expect, test } from "vitest";

test("no two file names differ only in case, which macOS ignores", () => {
  const modules = ["src", "simulator", "tests", "scripts"]
    .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: "utf8" }).map((path) => `${folder}/${path}`))
    .flatMap((path) => /(.*)\.tsx?$/.exec(path)?.[1] ?? []);
  const spellings = new Map(modules.map((path) => [path.toLowerCase(), path]));
  expect(modules.filter((path) => spellings.get(path.toLowerCase()) !== path)).toEqual([]);
});
