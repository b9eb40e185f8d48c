import type { AddressInfo } from "node:net";
import { type CDPSession, chromium, type Page } from "playwright-core";
import { createServer } from "../simulator/server";
import { openPath, readRoutePaths } from "../tests/journeys/paths";
import { buildAndMeasureScripts } from "./firstScript";

/** Simulates a phone that is a few years old, on a ship's Wi-Fi. Throughput is in bytes per second. */
const SLOW_NETWORK = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };
const PROCESSOR_SLOWDOWN = 4;
const VISITED_PATHS = [
  "/",
  "/account/bookings",
  "/itinerary",
  "/dining",
  "/shorex",
  "/spa",
  "/deckplans",
  "/info-about",
];
const VISIT_ROUNDS = 10;
const SAMPLE_COUNT = 3;
/**
 * The page uses the machine's own clock. If the simulated ship had another date, the guest's session would have
 * expired.
 */
const TODAY = new Date().toISOString().slice(0, 10);
/** Always in the morning, because the simulated ship's content depends on the time of day. */
const SIMULATED_NOW = `${TODAY}T10:00:00`;
const MAX_LISTED_PARTS = 12;

const printTitle = (text: string) => console.log(`\n${text}`);
const printFigure = (label: string, figure: number, unit: string, target = "") =>
  console.log(
    `  ${label.padEnd(48)} ${figure.toFixed(figure < 10 ? 1 : 0).padStart(6)} ${unit.padEnd(3)} ${target}`.trimEnd(),
  );
const getMedian = (figures: number[]) => figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)] ?? 0;

const { kB, parts, measureChunk } = await buildAndMeasureScripts();
const app = createServer();
await app.listen({ port: 0 });
const url = `http://localhost:${(app.server.address() as AddressInfo).port}`;
const browser = await chromium.launch({
  executablePath: process.env.BROWSER_PATH,
  // Without this flag, V8 would parse scripts a second time because they are being profiled. Guests' browsers don't do
  // that.
  args: ["--js-flags=--no-enable-lazy-source-positions"],
});

async function openPage(world: object) {
  const context = await browser.newContext({ baseURL: url, viewport: { width: 390, height: 844 } });
  // On a busy machine, the slowed-down page needs more than the default 30 s to load everything.
  context.setDefaultTimeout(120_000);
  const response = await context.request.post("/simulator/world", { data: { now: SIMULATED_NOW, ...world } });
  const { guests } = await response.json();
  const page = await context.newPage();
  // tsx wraps functions in calls to `__name`, even functions that run in the page, so the page must define it.
  await page.addInitScript("window.__name = (marked) => marked");
  return { page, guest: guests[0], devtools: await context.newCDPSession(page) };
}

async function emulateSlowPhone(devtools: CDPSession) {
  await devtools.send("Network.enable");
  await devtools.send("Network.emulateNetworkConditions", SLOW_NETWORK);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
}

/**
 * Measures a first visit: the guest taps "Log in" as soon as the button is visible, even if the script hasn't loaded
 * yet, and then types the email address and password.
 */
async function measureFirstVisit() {
  const { page, guest, devtools } = await openPage({});
  await emulateSlowPhone(devtools);
  const start = Date.now();
  await page.goto("/", { waitUntil: "commit" });
  const signIn = page.getByRole("main").getByRole("button").first();
  await signIn.waitFor();
  const msUntilButtons = Date.now() - start;
  await signIn.dispatchEvent("click");
  await page.locator("[type=password]").waitFor();
  const msUntilPassword = Date.now() - start;
  await page.waitForLoadState("networkidle");
  const slowestInputMs = await measureSlowestInput(page, async () => {
    await page.getByLabel(/email/i).click();
    await page.keyboard.type(guest.login, { delay: 50 });
    await page.keyboard.press("Tab");
    await page.keyboard.type(guest.password, { delay: 50 });
  });
  await page.context().close();
  return { msUntilButtons, msUntilPassword, slowestInputMs };
}

/** Returns the longest time from a key press or tap until the page shows its effect, in milliseconds. */
async function measureSlowestInput(page: Page, act: () => Promise<void>) {
  const slowestHandle = await page.evaluateHandle(() => {
    const longestEvent = { ms: 0 };
    new PerformanceObserver((list) => {
      longestEvent.ms = Math.max(longestEvent.ms, ...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: "event", durationThreshold: 16 } as PerformanceObserverInit);
    return longestEvent;
  });
  await act();
  await page.waitForTimeout(500);
  return (await slowestHandle.jsonValue()).ms;
}

/** Returns the memory that the page's scripts use, in MB. */
async function measureHeap(devtools: CDPSession) {
  await devtools.send("HeapProfiler.collectGarbage");
  return (await devtools.send("Runtime.getHeapUsage")).usedSize / 1_000_000;
}

/** Reports how many pictures the list of excursions loads before the guest scrolls. */
async function reportExcursionPictures() {
  const { page, guest } = await openPage({ scenario: "onboard" });
  await signIn(page, guest);
  await page.goto("/shorex", { waitUntil: "networkidle" });
  const cardCount = await page.locator("main h2").count();
  const pictureCount = await page.evaluate(
    () =>
      performance.getEntriesByType("resource").filter(({ name }) => /\/files\/.*\.(?:svg|jpe?g|png|webp)\b/.test(name))
        .length,
  );
  await page.context().close();
  printFigure("pictures loaded before the guest scrolls", pictureCount, "", `for ${cardCount} excursions`);
}

/** Returns how long a signed-in guest waits for the greeting when opening the app again. The app's files are cached. */
async function measureRestarts(scenario: string) {
  const { page, guest, devtools } = await openPage({ scenario });
  await signIn(page, guest);
  await emulateSlowPhone(devtools);
  const times: number[] = [];
  for (let start = 0; start <= SAMPLE_COUNT; start++) {
    await page.goto("about:blank");
    const startedAt = Date.now();
    await page.goto("/", { waitUntil: "commit" });
    await page.getByRole("heading", { name: /^Good / }).waitFor();
    times.push(Date.now() - startedAt);
    await page.waitForLoadState("networkidle");
  }
  await page.context().close();
  // Skip the first start: the browser only caches compiled scripts when they run for the second time.
  return getMedian(times.slice(1));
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

/** A single action is too fast to measure with the page's clock, so measure several at a time. */
const ACTIONS_PER_SAMPLE = 10;

/** Returns the time for an action in the store, in microseconds. With `isSaved`, the app also saves the new state. */
async function measureActionTime(page: Page, { isSaved }: { isSaved: boolean }) {
  const sampleTimes = await page.evaluate(
    ([isSaved, actionCount]) => {
      const { store } = window.testHooks as { store: { dispatch(action: object): void } };
      return Array.from({ length: 500 }, (_, sample) => {
        const start = performance.now();
        for (let index = 0; index < actionCount; index++) {
          const payload = `Page ${sample} ${index}`;
          store.dispatch(isSaved ? { type: "page title/setPageTitle", payload } : { type: "bench" });
          if (isSaved) dispatchEvent(new Event("pagehide"));
        }
        return performance.now() - start;
      });
    },
    [isSaved, ACTIONS_PER_SAMPLE] as const,
  );
  return (getMedian(sampleTimes) * 1000) / ACTIONS_PER_SAMPLE;
}

async function reportOnboardSession() {
  const { page, guest, devtools } = await openPage({ scenario: "onboard" });
  await signIn(page, guest);

  printFigure(
    "time for an action in the store",
    await measureActionTime(page, { isSaved: false }),
    "µs",
    "well under 1000",
  );
  printFigure("time for an action and saving the state", await measureActionTime(page, { isSaved: true }), "µs");

  const visitPages = async () => {
    for (const path of VISITED_PATHS) {
      await openPath(page, path);
      await page.waitForTimeout(50);
    }
  };
  await visitPages();
  printFigure(`memory after opening ${VISITED_PATHS.length} pages`, await measureHeap(devtools), "MB");
  for (let round = 0; round < VISIT_ROUNDS; round++) await visitPages();
  printFigure(
    `memory after opening ${VISITED_PATHS.length * (VISIT_ROUNDS + 1)} pages`,
    await measureHeap(devtools),
    "MB",
    "about the same, or memory leaks",
  );
}

/**
 * Runs in the page. Navigates to a path as a link does, and returns how long the new page takes to load, in
 * milliseconds.
 */
function measureNavigation(address: string) {
  const { store } = window.testHooks as { store: { dispatch(action: object): void } };
  let hasChanged = false;
  const observer = new MutationObserver(() => {
    hasChanged = true;
  });
  observer.observe(document.body, { childList: true, subtree: true });
  const start = performance.now();
  store.dispatch({ type: "@@router/CALL_HISTORY_METHOD", payload: { method: "push", args: [address] } });
  return new Promise<number>((resolve) => {
    const resolveWhenSettled = () => {
      const isBusy = [...document.querySelectorAll("[data-busy]")].some((part) => part.checkVisibility());
      const time = performance.now() - start;
      if (hasChanged ? isBusy && time < 5000 : time < 1000) return requestAnimationFrame(resolveWhenSettled);
      observer.disconnect();
      // If the address redirects to the current page, nothing changes.
      resolve(hasChanged ? time : 0);
    };
    requestAnimationFrame(resolveWhenSettled);
  });
}

/** These pages aren't measured: they are for visitors or the crew, or would end the guest's session. */
const SKIPPED_PATHS = /^\/(landing|login|logout|forgotPassword|registration|crew|testhooks|checkin|purchase|vovodivs)/;

/**
 * Measures each page that a guest on board can open: the size of its script and how fast it opens. With a full
 * schedule, also measures how fast it responds to a tap.
 */
async function measureScreens(isFull: boolean) {
  const { page, guest, devtools } = await openPage({ scenario: "onboard" });
  await fillSchedule(page, isFull ? ACTIVITY_COUNT : 0);
  // Don't load chunks while the browser is idle so that each page loads its own chunk when it opens. Enlarge the
  // browser's list of loaded files so that it contains all chunks.
  await page.addInitScript("window.requestIdleCallback = () => 0; performance.setResourceTimingBufferSize(5000)");
  await signIn(page, guest);
  const addresses = (await readRoutePaths(page)).filter((address) => !SKIPPED_PATHS.test(address));
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: PROCESSOR_SLOWDOWN });
  const getLoadedScripts = () =>
    page.evaluate(() =>
      performance.getEntriesByType("resource").flatMap(({ name }) => /assets\/[^/]+\.js$/.exec(name)?.[0] ?? []),
    );
  const homeScripts = await getLoadedScripts();
  const screens = new Map<string, { kB: number; openingMs: number; tapMs: number }>();
  for (const address of addresses) {
    const loadedBefore = new Set(await getLoadedScripts());
    const openingMs = await page.evaluate(measureNavigation, address);
    const ownScripts = (await getLoadedScripts()).filter((name) => !loadedBefore.has(name));
    // Every page with a footer has this button, so measure how fast it responds.
    const menuButton = page.getByRole("button", { name: "More", exact: true });
    const tapMs =
      isFull && (await menuButton.isVisible())
        ? await measureSlowestInput(page, () => menuButton.click({ timeout: 2000 }).catch(() => {}))
        : 0;
    await page.keyboard.press("Escape");
    screens.set(address, {
      kB: Math.max(0, ...ownScripts.map((name) => measureChunk(name, new Set(homeScripts)))),
      openingMs,
      tapMs,
    });
  }
  const memoryAfterOneRound = await measureHeap(devtools);
  if (isFull) for (const address of addresses) await page.evaluate(measureNavigation, address);
  const memoryAfterTwoRounds = await measureHeap(devtools);
  await page.context().close();
  return { screens, memoryAfterOneRound, memoryAfterTwoRounds };
}

async function reportPagePerformance() {
  const emptyScheduleResults = await measureScreens(false);
  const fullScheduleResults = await measureScreens(true);
  console.log("  Size of the script, loading time with an empty and a full schedule, response time to a tap:");
  console.log("     script     empty      full       tap");
  for (const [address, { kB, openingMs, tapMs }] of fullScheduleResults.screens) {
    const times = [emptyScheduleResults.screens.get(address)?.openingMs ?? 0, openingMs, tapMs].map(
      (ms) => `${ms.toFixed(0)} ms`,
    );
    console.log(`  ${[`${kB.toFixed(0)} kB`, ...times].map((figure) => figure.padStart(9)).join(" ")}   ${address}`);
  }
  printFigure("memory after opening all pages once", fullScheduleResults.memoryAfterOneRound, "MB");
  printFigure(
    "memory after opening all pages twice",
    fullScheduleResults.memoryAfterTwoRounds,
    "MB",
    "about the same, or memory leaks",
  );
}

const ACTIVITY_COUNT = 300;

/** Fills the schedule: an activity starts every three minutes, and the guest has saved every other one. */
async function fillSchedule(page: Page, activities: number) {
  const toTimestamp = (minutes: number) =>
    new Date(Date.parse(`${TODAY}T06:30:00Z`) + minutes * 60_000).toISOString().slice(0, 19);
  const events = Array.from({ length: activities }, (_, index) => ({
    id: `E${index}`,
    title: `Activity ${index} of a full day`,
    description: "Bring a friend.",
    inhouseCode: "MUSIC",
    location: "Atrium",
    deck: "5",
    startTime: toTimestamp(index * 3),
    endTime: toTimestamp(index * 3 + 30),
    duration: 30,
    active: true,
  }));
  const savedActivities = events
    .filter((_, index) => index % 2)
    .map((event) => ({ ...event, id: `my-${event.id}`, event }));
  for (const rule of [
    { path: "/event?from", body: events },
    { path: "/schedule", body: [{ schedule: [{ type: "EVENT", data: savedActivities }] }] },
  ]) {
    await page.request.post("/simulator/answers", { data: rule });
  }
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Processor time in microseconds. */
  tdur?: number;
  args: { name?: string };
}

/**
 * Returns the duration of the longest task on a slow phone, in milliseconds. During a task, the page can't render
 * anything or respond to taps.
 */
async function measureLongestTask(page: Page, act: () => Promise<unknown>) {
  await browser.startTracing(page, { categories: ["toplevel"] });
  await act();
  await page.waitForTimeout(1000);
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  const getThreadId = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pageThreads = traceEvents.filter(({ args }) => args.name === "CrRendererMain").map(getThreadId);
  const tasks = traceEvents.filter(
    (event) => event.name.endsWith("RunTask") && pageThreads.includes(getThreadId(event)),
  );
  return (Math.max(0, ...tasks.map(({ tdur = 0 }) => tdur)) / 1000) * PROCESSOR_SLOWDOWN;
}

/** Measures the planner with more activities than any ship has had so far. */
async function reportFullDay() {
  const { page, guest } = await openPage({ scenario: "onboard", now: `${TODAY}T06:00:00` });
  await fillSchedule(page, ACTIVITY_COUNT);
  await signIn(page, guest);
  for (const [path, name, button] of [
    ["/events", "programme", /^Add Activity/],
    ["/itinerary", "itinerary", /options$/],
  ] as const) {
    await page.goto(path);
    const activityButtons = page.getByRole("button", { name: button });
    await activityButtons.first().waitFor();
    await page.waitForTimeout(2000);
    await page.mouse.move(200, 500);
    const longestWhileScrolling = await measureLongestTask(page, async () => {
      for (let step = 0; step < 40; step++) {
        await page.mouse.wheel(0, 400);
        await page.waitForTimeout(60);
      }
    });
    printFigure(`${name}: longest task while scrolling`, longestWhileScrolling, "ms", "at most 50");
    const { x = 0, y = 0 } = (await activityButtons.last().boundingBox()) ?? {};
    const tap = await measureLongestTask(page, () => page.mouse.click(x + 10, y + 10));
    printFigure(`${name}: longest task after a tap`, tap, "ms", "at most 50");
  }
}

const visits = [];
for (let visit = 0; visit < SAMPLE_COUNT; visit++) visits.push(await measureFirstVisit());
printTitle(
  `First visit, with a ${PROCESSOR_SLOWDOWN} times slower processor and a connection with ${SLOW_NETWORK.downloadThroughput / 1000} kB/s and ${SLOW_NETWORK.latency} ms latency`,
);
printFigure("compressed script for the first screen", kB, "kB", "at most 270, or npm test fails");
printFigure(
  "time until the landing page shows its buttons",
  getMedian(visits.map(({ msUntilButtons }) => msUntilButtons)),
  "ms",
  "at most 800",
);
printFigure(
  "time until an early tap opens the sign-in page",
  getMedian(visits.map(({ msUntilPassword }) => msUntilPassword)),
  "ms",
  "at most 2600",
);
printFigure(
  "slowest response to a key or tap at sign-in",
  getMedian(visits.map(({ slowestInputMs }) => slowestInputMs)),
  "ms",
  "about 50",
);

printTitle("Next start of a signed-in guest: time until the greeting");
printFigure("before the voyage", await measureRestarts("precruise"), "ms", "about 1500");
printFigure("on board", await measureRestarts("onboard"), "ms", "about 1500");

await reportExcursionPictures();

printTitle("Parts of the first screen's script, compressed separately");
for (const [part, kB] of parts.slice(0, MAX_LISTED_PARTS)) printFigure(part, kB, "kB");
printFigure(
  `${parts.length - MAX_LISTED_PARTS} smaller parts`,
  parts.slice(MAX_LISTED_PARTS).reduce((sum, [, kB]) => sum + kB, 0),
  "kB",
);
console.log("  Load code that the first screen doesn't need with lazyScreen or import().");

printTitle("Signed-in guest on board, at full speed");
await reportOnboardSession();
printTitle(
  `Planner with ${ACTIVITY_COUNT} activities, half of them saved, on a ${PROCESSOR_SLOWDOWN} times slower processor`,
);
await reportFullDay();
printTitle("Each page of a guest on board. Its script should have at most 60 kB, except for maps and card forms");
await reportPagePerformance();
console.log("\nThe times are longer if the machine is busy with other work.");
await browser.close();
await app.close();
