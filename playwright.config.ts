import { createServer } from "node:net";
import { defineConfig } from "@playwright/test";

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const address = server.address();
      server.close(() => resolve(typeof address === "object" && address ? address.port : 0));
    });
  });

// The workers read this file again and must come to the same port.
process.env.JOURNEYS_PORT ??= String(await freePort());
const url = `http://localhost:${process.env.JOURNEYS_PORT}`;

export default defineConfig({
  testDir: "tests/journeys",
  outputDir: "test-results/journeys",
  fullyParallel: true,
  forbidOnly: true,
  workers: 4,
  // Once more for who was thrown off the way by a busy machine; the report names them as flaky, to be looked into.
  retries: 1,
  // Nothing waits that long but on a busy machine.
  timeout: 120_000,
  expect: { timeout: 15_000 },
  use: {
    baseURL: url,
    viewport: { width: 390, height: 844 },
    // Far from the ship's zone: a time of the ship must not pass through the device's.
    timezoneId: "Pacific/Auckland",
    locale: "en-US",
    launchOptions: {
      executablePath: process.env.BROWSER_PATH,
      // A graphics card played by the processor costs it more than to draw by itself.
      args: ["--disable-gpu-compositing"],
    },
    screenshot: "only-on-failure",
    // Its pictures of every moment take as much time as all the rest.
    trace: { mode: "retain-on-failure", screenshots: false },
  },
  webServer: { command: "npx tsx simulator/main.ts", url, env: { PORT: process.env.JOURNEYS_PORT } },
});
