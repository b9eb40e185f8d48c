import { readdirSync } from "node:fs";
import { expect, test } from "vitest";

test("no two modules differ by capitals alone: a Mac would take one for the other", () => {
  const modules = ["src", "simulator", "tests", "scripts"]
    .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: "utf8" }).map((path) => `${folder}/${path}`))
    .flatMap((path) => /(.*)\.tsx?$/.exec(path)?.[1] ?? []);
  const spellings = new Map(modules.map((path) => [path.toLowerCase(), path]));
  expect(modules.filter((path) => spellings.get(path.toLowerCase()) !== path)).toEqual([]);
});
