import type { AddressInfo } from "node:net";
import { type CDPSession, chromium, type Page } from "playwright-core";
import { createServer } from "../simulator/server";

/** A phone of a few years ago on a ship's Wi-Fi. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };
const PROCESSOR_SLOWDOWN = 4;
const WALK = ["/", "/account/bookings", "/itinerary", "/dining", "/shorex", "/spa", "/deckplans", "/info-about"];
const ROUNDS = 10;

const report = (what: string, figure: number, unit: string) =>
  console.log(`${what.padEnd(44)} ${figure.toFixed(figure < 10 ? 2 : 0).padStart(7)} ${unit}`);

const app = createServer();
await app.listen({ port: 0 });
const url = `http://localhost:${(app.server.address() as AddressInfo).port}`;
const browser = await chromium.launch({
  executablePath: process.env.BROWSER_PATH ?? "/usr/bin/chromium-headless-shell",
});

async function openPage(world: object) {
  const context = await browser.newContext({ baseURL: url, viewport: { width: 390, height: 844 } });
  const answer = await context.request.post("/simulator/world", { data: world });
  const { guests } = await answer.json();
  const page = await context.newPage();
  return { page, guest: guests[0], devtools: await context.newCDPSession(page) };
}

async function slowDown(devtools: CDPSession) {
  await devtools.send("Network.enable");
  await devtools.send("Network.emulateNetworkConditions", SLOW_LINE);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
}

async function firstScreen() {
  const { page, devtools } = await openPage({});
  await slowDown(devtools);
  let bytes = 0;
  const scripts = new Set<string>();
  devtools.on("Network.responseReceived", ({ requestId, type }) => type === "Script" && scripts.add(requestId));
  devtools.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  const start = Date.now();
  await page.goto("/", { waitUntil: "commit" });
  await page.getByRole("main").getByRole("button").first().waitFor();
  report("Script of the first screen", bytes / 1000, "kB");
  report("First screen, slow processor and line", Date.now() - start, "ms");
}

async function signIn(page: Page, { login, password }: { login: string; password: string }) {
  await page.goto("/login");
  await page.getByLabel(/email/i).fill(login);
  await page
    .getByLabel(/password/i)
    .first()
    .fill(password);
  await page.keyboard.press("Enter");
  await page.waitForURL("/");
  await page.waitForLoadState("networkidle");
}

const medianOfActions = (page: Page, isWritten: boolean) =>
  page.evaluate((isWritten) => {
    const { store } = window.testHooks as { store: { dispatch(action: object): void } };
    const times: number[] = [];
    for (let sample = 0; sample < 500; sample++) {
      const start = performance.now();
      // The page's clock is too coarse for a single one.
      for (let index = 0; index < 10; index++) {
        const payload = `Page ${sample} ${index}`;
        store.dispatch(isWritten ? { type: "page title/setPageTitle", payload } : { type: "bench" });
        if (isWritten) dispatchEvent(new Event("pagehide"));
      }
      times.push(performance.now() - start);
    }
    return (times.sort((a, b) => a - b)[250] ?? 0) * 100;
  }, isWritten);

async function signedInOnBoard() {
  const { page, guest, devtools } = await openPage({ scenario: "onboard" });
  await signIn(page, guest);

  report("An action through the whole store", await medianOfActions(page, false), "µs");
  report("An action with its write to the storage", await medianOfActions(page, true), "µs");

  const heap = async () => {
    await devtools.send("HeapProfiler.collectGarbage");
    return (await devtools.send("Runtime.getHeapUsage")).usedSize / 1_000_000;
  };
  const walk = async () => {
    for (const path of WALK) {
      await page.evaluate((target) => {
        const { store } = window.testHooks as { store: { dispatch(action: object): void } };
        store.dispatch({ type: "@@router/CALL_HISTORY_METHOD", payload: { method: "push", args: [target] } });
      }, path);
      await page.waitForTimeout(50);
    }
  };
  await walk();
  const before = await heap();
  for (let round = 0; round < ROUNDS; round++) await walk();
  report("Memory after a first walk through the app", before, "MB");
  report(`Memory after ${ROUNDS} more`, await heap(), "MB");
}

await firstScreen();
await signedInOnBoard();
await browser.close();
await app.close();
