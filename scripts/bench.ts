import type { AddressInfo } from "node:net";
import { type CDPSession, chromium, type Page } from "playwright-core";
import { createServer } from "../simulator/server";
import { buildAndWeigh } from "./firstScript";

/** A phone of a few years ago on a ship's Wi-Fi. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };
const PROCESSOR_SLOWDOWN = 4;
const WALK = ["/", "/account/bookings", "/itinerary", "/dining", "/shorex", "/spa", "/deckplans", "/info-about"];
const ROUNDS = 10;
const STARTS = 3;
const SHOWN_PARTS = 12;

const title = (text: string) => console.log(`\n${text}`);
const report = (what: string, figure: number, unit: string, aim = "") =>
  console.log(
    `  ${what.padEnd(48)} ${figure.toFixed(figure < 10 ? 1 : 0).padStart(6)} ${unit.padEnd(3)} ${aim}`.trimEnd(),
  );
const medianOf = (figures: number[]) => figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0;

const parts = await buildAndWeigh();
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

/** A first visit: the landing page, then at once a tap on the sign-in. */
async function firstVisit() {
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
  const signIn = page.getByRole("main").getByRole("button").first();
  await signIn.waitFor();
  const figures = { kB: bytes / 1000, screen: Date.now() - start, nextScreen: 0 };
  const tap = Date.now();
  await signIn.dispatchEvent("click");
  await page.locator("[type=password]").waitFor();
  figures.nextScreen = Date.now() - tap;
  await page.context().close();
  return figures;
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

  report("an action through the whole store", await medianOfActions(page, false), "µs", "well under 1000");
  report("an action with its write to the storage", await medianOfActions(page, true), "µs");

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
  report(`memory after ${WALK.length} pages`, await heap(), "MB");
  for (let round = 0; round < ROUNDS; round++) await walk();
  report(`memory after ${WALK.length * (ROUNDS + 1)} pages`, await heap(), "MB", "much the same: nothing leaks");
}

const visits = [];
for (let visit = 0; visit < STARTS; visit++) visits.push(await firstVisit());
title(
  `First visit, on a processor ${PROCESSOR_SLOWDOWN} times slower and a line of ${SLOW_LINE.downloadThroughput / 1000} kB/s that answers after ${SLOW_LINE.latency} ms`,
);
report(
  "script of the first screen, compressed",
  medianOf(visits.map(({ kB }) => kB)),
  "kB",
  "at most 300, or npm test fails",
);
report("until the first screen stands", medianOf(visits.map(({ screen }) => screen)), "ms");
report("from a tap at once until the next one stands", medianOf(visits.map(({ nextScreen }) => nextScreen)), "ms");

title("What that script consists of, each part compressed by itself");
for (const [part, kB] of parts.slice(0, SHOWN_PARTS)) report(part, kB, "kB");
report(
  `${parts.length - SHOWN_PARTS} smaller ones`,
  parts.slice(SHOWN_PARTS).reduce((sum, [, kB]) => sum + kB, 0),
  "kB",
);
console.log("  What the first screen can do without comes by lazyScreen or import().");

title("On board, signed in, at full speed");
await signedInOnBoard();
console.log("\nOther work on this machine makes the times longer.");
await browser.close();
await app.close();
