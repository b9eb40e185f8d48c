import type { AddressInfo } from "node:net";
import { type CDPSession, chromium, type Page } from "playwright-core";
import { createServer } from "../simulator/server";
import { addressesOf, type Row } from "../tests/journeys/addresses";
import { buildAndWeigh } from "./firstScript";

/** A phone of a few years ago on a ship's Wi-Fi. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };
const PROCESSOR_SLOWDOWN = 4;
const WALK = ["/", "/account/bookings", "/itinerary", "/dining", "/shorex", "/spa", "/deckplans", "/info-about"];
const ROUNDS = 10;
const STARTS = 3;
/** The page has the machine's own clock: another day, and the sign-in would be over. */
const TODAY = new Date().toISOString().slice(0, 10);
/** In the morning: what a simulated ship shows depends on its clock. */
const NOW = `${TODAY}T10:00:00`;
const SHOWN_PARTS = 12;

const title = (text: string) => console.log(`\n${text}`);
const report = (what: string, figure: number, unit: string, aim = "") =>
  console.log(
    `  ${what.padEnd(48)} ${figure.toFixed(figure < 10 ? 1 : 0).padStart(6)} ${unit.padEnd(3)} ${aim}`.trimEnd(),
  );
const medianOf = (figures: number[]) => figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0;

const { kB, parts, weigh } = await buildAndWeigh();
const app = createServer();
await app.listen({ port: 0 });
const url = `http://localhost:${(app.server.address() as AddressInfo).port}`;
const browser = await chromium.launch({
  executablePath: process.env.BROWSER_PATH,
  // Watched, it would read the scripts again to know their lines, which no guest's browser does.
  args: ["--js-flags=--no-enable-lazy-source-positions"],
});

async function openPage(world: object) {
  const context = await browser.newContext({ baseURL: url, viewport: { width: 390, height: 844 } });
  const answer = await context.request.post("/simulator/world", { data: { now: NOW, ...world } });
  const { guests } = await answer.json();
  const page = await context.newPage();
  // The runner of this script marks functions with it, also those that run in the page.
  await page.addInitScript("window.__name = (marked) => marked");
  return { page, guest: guests[0], devtools: await context.newCDPSession(page) };
}

async function slowDown(devtools: CDPSession) {
  await devtools.send("Network.enable");
  await devtools.send("Network.emulateNetworkConditions", SLOW_LINE);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
}

/** A first visit: at once a tap on the landing page, which stands before the script has come, and what is typed then. */
async function firstVisit() {
  const { page, guest, devtools } = await openPage({});
  await slowDown(devtools);
  const start = Date.now();
  await page.goto("/", { waitUntil: "commit" });
  const signIn = page.getByRole("main").getByRole("button").first();
  await signIn.waitFor();
  const buttons = Date.now() - start;
  await signIn.dispatchEvent("click");
  await page.locator("[type=password]").waitFor();
  const password = Date.now() - start;
  await page.waitForLoadState("networkidle");
  const slowestKey = await slowestOf(page, async () => {
    await page.getByLabel(/email/i).click();
    await page.keyboard.type(guest.login, { delay: 50 });
    await page.keyboard.press("Tab");
    await page.keyboard.type(guest.password, { delay: 50 });
  });
  await page.context().close();
  return { buttons, password, slowestKey };
}

/** How long the slowest of these keys and taps waits for its picture. */
async function slowestOf(page: Page, act: () => Promise<void>) {
  const slowest = await page.evaluateHandle(() => {
    const found = { ms: 0 };
    new PerformanceObserver((list) => {
      found.ms = Math.max(found.ms, ...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: "event", durationThreshold: 16 } as PerformanceObserverInit);
    return found;
  });
  await act();
  await page.waitForTimeout(500);
  return (await slowest.jsonValue()).ms;
}

/** How many pictures of tours a guest gets who only looks at the top of their list. */
async function picturesOfExcursions() {
  const { page, guest } = await openPage({ scenario: "onboard" });
  await signIn(page, guest);
  await page.goto("/shorex", { waitUntil: "networkidle" });
  const [cards, pictures] = await page.evaluate(() => [
    document.querySelectorAll("main h2").length,
    performance.getEntriesByType("resource").filter(({ name }) => /\/files\/.*\.(?:svg|jpe?g|png|webp)\b/.test(name))
      .length,
  ]);
  await page.context().close();
  report("pictures of the excursions' page, not yet scrolled", pictures ?? 0, "", `of ${cards} cards`);
}

/** Who has signed in opens the app again: the browser has stored everything. */
async function nextStarts(scenario: string) {
  const { page, guest, devtools } = await openPage({ scenario });
  await signIn(page, guest);
  await slowDown(devtools);
  const times: number[] = [];
  for (let start = 0; start <= STARTS; start++) {
    await page.goto("about:blank");
    const begin = Date.now();
    await page.goto("/", { waitUntil: "commit" });
    await page.getByRole("heading", { name: /^Good / }).waitFor();
    times.push(Date.now() - begin);
    await page.waitForLoadState("networkidle");
  }
  await page.context().close();
  // The browser keeps a script as it runs it from the second time on.
  return medianOf(times.slice(1));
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

/** In the page: opens an address as a link does, and tells how long the guest waits for what it shows. */
function openInApp(address: string) {
  const { store } = window.testHooks as { store: { dispatch(action: object): void } };
  let hasChanged = false;
  const observer = new MutationObserver(() => {
    hasChanged = true;
  });
  observer.observe(document.body, { childList: true, subtree: true });
  const start = performance.now();
  store.dispatch({ type: "@@router/CALL_HISTORY_METHOD", payload: { method: "push", args: [address] } });
  return new Promise<number>((resolve) => {
    const look = () => {
      const isBusy = [...document.querySelectorAll("[data-busy]")].some((part) => part.checkVisibility());
      const time = performance.now() - start;
      if (hasChanged ? isBusy && time < 5000 : time < 1000) return requestAnimationFrame(look);
      observer.disconnect();
      // An address that leads to the page that stands already changes nothing.
      resolve(hasChanged ? time : 0);
    };
    requestAnimationFrame(look);
  });
}

/** These belong to visitors and the crew, or end the guest's stay. */
const NOT_WALKED = /^\/(landing|login|logout|forgotPassword|registration|crew|testhooks|checkin|purchase|vovodivs)/;

/** Each page of a guest on board: its script, how soon it stands and, in a full voyage, how soon it answers. */
async function walkScreens(isFull: boolean) {
  const { page, guest, devtools } = await openPage({ scenario: "onboard" });
  await planDay(page, isFull ? ACTIVITIES : 0);
  // Scripts come with their screens, not before, and the browser remembers them all.
  await page.addInitScript("window.requestIdleCallback = () => 0; performance.setResourceTimingBufferSize(5000)");
  await signIn(page, guest);
  const addresses = addressesOf(
    await page.evaluate(() => {
      const { routesFor } = window.testHooks as { routesFor(conditions: object): Row[] };
      const plain = (rows: Row[]): Row[] =>
        rows.map(({ path, children }) => ({ path, children: children && plain(children) }));
      return plain(routesFor({ flags: new Proxy({}, { get: () => true }) }));
    }),
  ).filter((address) => !NOT_WALKED.test(address));
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
  const scripts = () =>
    page.evaluate(() =>
      performance.getEntriesByType("resource").flatMap(({ name }) => /assets\/[^/]+\.js$/.exec(name)?.[0] ?? []),
    );
  const ofHome = await scripts();
  const screens = new Map<string, { kB: number; opening: number; tap: number }>();
  for (const address of addresses) {
    const before = new Set(await scripts());
    const opening = await page.evaluate(openInApp, address);
    const own = (await scripts()).filter((name) => !before.has(name));
    // The menu lies over every page that has a footer.
    const menu = page.getByRole("button", { name: "More", exact: true });
    const tap =
      isFull && (await menu.isVisible())
        ? await slowestOf(page, () => menu.click({ timeout: 2000 }).catch(() => {}))
        : 0;
    await page.keyboard.press("Escape");
    screens.set(address, { kB: Math.max(0, ...own.map((name) => weigh(name, new Set(ofHome)))), opening, tap });
  }
  const memory = async () => {
    await devtools.send("HeapProfiler.collectGarbage");
    return (await devtools.send("Runtime.getHeapUsage")).usedSize / 1_000_000;
  };
  const once = await memory();
  if (isFull) for (const address of addresses) await page.evaluate(openInApp, address);
  const twice = await memory();
  await page.context().close();
  return { screens, once, twice };
}

async function everyScreen() {
  const empty = await walkScreens(false);
  const full = await walkScreens(true);
  console.log("     script     empty      full       tap");
  for (const [address, { kB, opening, tap }] of full.screens) {
    const times = [empty.screens.get(address)?.opening ?? 0, opening, tap].map((ms) => `${ms.toFixed(0)} ms`);
    console.log(`  ${[`${kB.toFixed(0)} kB`, ...times].map((figure) => figure.padStart(9)).join(" ")}   ${address}`);
  }
  report("memory after all of them", full.once, "MB");
  report("memory after all of them twice", full.twice, "MB", "much the same: nothing leaks");
}

const ACTIVITIES = 300;

/** Every three minutes something begins, and every second activity is in the guest's itinerary. */
async function planDay(page: Page, activities: number) {
  const at = (minutes: number) =>
    new Date(Date.parse(`${TODAY}T06:30:00Z`) + minutes * 60_000).toISOString().slice(0, 19);
  const events = Array.from({ length: activities }, (_, index) => ({
    id: `E${index}`,
    title: `Activity ${index} of a full day`,
    description: "Bring a friend.",
    inhouseCode: "MUSIC",
    location: "Atrium",
    deck: "5",
    startTime: at(index * 3),
    endTime: at(index * 3 + 30),
    duration: 30,
    active: true,
  }));
  const saved = events.filter((_, index) => index % 2).map((event) => ({ ...event, id: `my-${event.id}`, event }));
  for (const rule of [
    { path: "/event?from", body: events },
    { path: "/schedule", body: [{ schedule: [{ type: "EVENT", data: saved }] }] },
  ]) {
    await page.request.post("/simulator/answers", { data: rule });
  }
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds of the processor. */
  tdur?: number;
  args: { name?: string };
}

/** What the page does at one go, in the time of a slow processor. Nothing is shown and no tap answered meanwhile. */
async function longestTask(page: Page, act: () => Promise<unknown>) {
  await browser.startTracing(page, { categories: ["toplevel"] });
  await act();
  await page.waitForTimeout(1000);
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pages = traceEvents.filter(({ args }) => args.name === "CrRendererMain").map(threadOf);
  const tasks = traceEvents.filter((event) => event.name.endsWith("RunTask") && pages.includes(threadOf(event)));
  return (Math.max(0, ...tasks.map(({ tdur = 0 }) => tdur)) / 1000) * PROCESSOR_SLOWDOWN;
}

/** The planner with more in it than any ship has had so far. */
async function fullDayOnBoard() {
  const { page, guest } = await openPage({ scenario: "onboard", now: `${TODAY}T06:00:00` });
  await planDay(page, ACTIVITIES);
  await signIn(page, guest);
  for (const [path, name, button] of [
    ["/events", "programme", /^Add Activity/],
    ["/itinerary", "itinerary", /options$/],
  ] as const) {
    await page.goto(path);
    const target = page.getByRole("button", { name: button });
    await target.first().waitFor();
    await page.waitForTimeout(2000);
    await page.mouse.move(200, 500);
    const scrolling = await longestTask(page, async () => {
      for (let step = 0; step < 40; step++) {
        await page.mouse.wheel(0, 400);
        await page.waitForTimeout(60);
      }
    });
    report(`${name}: longest task while it scrolls`, scrolling, "ms", "at most 50");
    const { x = 0, y = 0 } = (await target.last().boundingBox()) ?? {};
    const tap = await longestTask(page, () => page.mouse.click(x + 10, y + 10));
    report(`${name}: longest task of a tap`, tap, "ms", "at most 50");
  }
}

const visits = [];
for (let visit = 0; visit < STARTS; visit++) visits.push(await firstVisit());
title(
  `First visit, on a processor ${PROCESSOR_SLOWDOWN} times slower and a line of ${SLOW_LINE.downloadThroughput / 1000} kB/s that answers after ${SLOW_LINE.latency} ms`,
);
report("script of the first screen, compressed", kB, "kB", "at most 270, or npm test fails");
report("until the landing page's buttons stand", medianOf(visits.map(({ buttons }) => buttons)), "ms", "at most 800");
report(
  "until a tap at once shows the password field",
  medianOf(visits.map(({ password }) => password)),
  "ms",
  "at most 2600",
);
report("slowest key or tap of the sign-in", medianOf(visits.map(({ slowestKey }) => slowestKey)), "ms", "about 50");

title("The next start of who has signed in, until the greeting stands");
report("before the voyage", await nextStarts("precruise"), "ms", "about 1500");
report("on board", await nextStarts("onboard"), "ms", "about 1500");

await picturesOfExcursions();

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
title(`A day with ${ACTIVITIES} activities, half of them planned, on a processor ${PROCESSOR_SLOWDOWN} times slower`);
await fullDayOnBoard();
title("Every screen of a guest on board, by itself: its script is at most 60 kB, but for maps and card forms");
await everyScreen();
console.log("\nOther work on this machine makes the times longer.");
await browser.close();
await app.close();
