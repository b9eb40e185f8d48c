import { createServer } from "node:net";
import { defineConfig } from "@playwright/test";
import { FLEET_CODE } from "./simulator/world/brand";

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const address = server.address();
      server.close(() => resolve(typeof address === "object" && address ? address.port : 0));
    });
  });

// The test workers load this file again, and must use the same port.
process.env.JOURNEYS_PORT ??= String(await freePort());
const url = `http://localhost:${process.env.JOURNEYS_PORT}`;

export default defineConfig({
  testDir: "tests/journeys",
  // A journey is for QMR, unless a tag says otherwise: "@VRX", "@LKQ" or "@all".
  grep: new RegExp(FLEET_CODE === "QMR" ? "^[^@]*$|@all" : `@(${FLEET_CODE}|all)`),
  outputDir: `test-results/journeys/${FLEET_CODE}`,
  fullyParallel: true,
  forbidOnly: true,
  workers: 4,
  // Repeat a failed journey once, because it may have failed on a busy machine. The report then lists it as flaky.
  retries: 1,
  // Journeys only take this long on a busy machine.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  use: {
    baseURL: url,
    viewport: { width: 390, height: 844 },
    // This zone is far from the ship's, so tests fail if a ship time is converted to the device's zone.
    timezoneId: "Pacific/Auckland",
    locale: "en-US",
    launchOptions: {
      executablePath: process.env.BROWSER_PATH,
      // Without a graphics card, the browser emulates one, which is slower than rendering without it.
      args: ["--disable-gpu-compositing"],
    },
    screenshot: "only-on-failure",
    // Screenshots in traces take as much processor time as everything else.
    trace: { mode: "retain-on-failure", screenshots: false },
  },
  webServer: { command: "npx tsx simulator/main.ts", url, env: { PORT: process.env.JOURNEYS_PORT } },
});
