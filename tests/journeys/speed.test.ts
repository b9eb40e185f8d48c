import { expect, test } from "./app";

test("the first screen needs at most 300 kB of compressed script", async ({ request }) => {
  const page = await (await request.get("/")).text();
  const scripts = [...page.matchAll(/"(\/assets\/[^"]+\.js)"/g)].map(([, path = ""]) => path);
  const sizes = await Promise.all(
    scripts.map(async (path) => Number((await request.get(path)).headers()["content-length"])),
  );
  const sum = sizes.reduce((sum, size) => sum + size, 0);
  expect(sum, `${scripts}: what the first screen can do without comes by lazyScreen or import()`).toBeLessThan(300_000);
  expect(sum).toBeGreaterThan(100_000);
});
