import type { Page } from "@playwright/test";
import { type App, expect, type Guest, test, type World } from "./app";
import { isFullWalk, openPath, readRoutePaths } from "./paths";

interface Situation {
  title: string;
  world: World;
  /** Selects the guest who signs in. Without this function, nobody signs in. */
  findGuest?: (guests: Guest[]) => Guest | undefined;
  networkAfterSignIn?: World["network"];
  /** Paths that `npm test` opens in this situation, unless they match an earlier situation. */
  pages?: RegExp;
  /** Number of tests that share the pages in `npm test`. Defaults to 1. */
  parts?: number;
  isOnlyInFullWalk?: boolean;
  /**
   * Tags of the brands for which `npm test` opens the pages in this situation. Without a tag, it only does so for QMR.
   */
  tag?: string | string[];
}

const findMainGuest = ([guest]: Guest[]) => guest;

const onboard: World = { scenario: "onboard" };

const guestBeforeVoyage: Situation = {
  title: "a guest before the voyage",
  world: {},
  findGuest: findMainGuest,
  pages: /^\/(checkin|purchase)/,
  parts: 2,
};
const guestOnBoard: Situation = {
  title: "a guest on board",
  world: onboard,
  findGuest: findMainGuest,
  pages: /^/,
  parts: 4,
};

const SITUATIONS: Situation[] = [
  {
    title: "a visitor at home",
    world: {},
    pages: /^\/(landing|login|logout|forgotPassword|registration\/step)/,
    tag: "@all",
  },
  { title: "a visitor without a connection", world: { network: "offline" } },
  { title: "a visitor on board", world: onboard, pages: /^\/registration/ },
  {
    title: "a guest without a voyage",
    world: { scenario: "nocruise" },
    findGuest: findMainGuest,
    pages: /^\/account\/bookings\/missing/,
  },
  guestBeforeVoyage,
  {
    title: "a guest before the voyage, without a connection",
    world: {},
    findGuest: findMainGuest,
    networkAfterSignIn: "offline",
  },
  { title: "a guest who is about to go on board", world: { embarks: "2026-03-10" }, findGuest: findMainGuest },
  {
    title: "a guest on board without a booking",
    world: onboard,
    findGuest: (guests) => guests.find(({ firstName }) => firstName === "Jorrin"),
  },
  {
    title: "a guest on shore during the voyage",
    world: onboard,
    findGuest: findMainGuest,
    networkAfterSignIn: "cloud",
  },
  {
    title: "a guest on board without a connection",
    world: onboard,
    findGuest: findMainGuest,
    networkAfterSignIn: "offline",
  },
  {
    title: "a crew member",
    world: onboard,
    findGuest: (guests) => guests.find(({ role }) => role === "crew"),
    pages: /^\/crew/,
  },
  // All feature flags are on in the situations above. The three situations below use the flags of most guests.
  {
    ...guestBeforeVoyage,
    title: "a guest with today's feature flags before the voyage",
    world: { flags: "built-in" },
    isOnlyInFullWalk: true,
  },
  {
    title: "a guest with today's feature flags at the pier",
    world: { flags: "built-in", embarks: "2026-03-10" },
    findGuest: findMainGuest,
  },
  {
    ...guestOnBoard,
    title: "a guest with today's feature flags on board",
    world: { ...onboard, flags: "built-in" },
    tag: ["@VRX", "@LKQ"],
  },
  guestOnBoard,
];

/**
 * Returns the first `pages` pattern that matches a path. Situations that differ only in their feature flags share a
 * pattern.
 */
const findMatchingPages = (path: string) => SITUATIONS.find(({ pages }) => pages?.test(path))?.pages;

/** Reservation that the guest has just made. */
const table = {
  action: {
    restaurantKey: "SELVANTO",
    mealPeriod: "DINNER",
    date: "2026-03-10T00:00:00Z",
    time: "2026-03-10T19:00:00Z",
    selectedGuests: ["70018401"],
  },
  response: { reservationID: "R1" },
};

/** Data that these pages receive from the previous page, as location state. */
const LOCATION_STATES: Record<string, object> = {
  "/inbox/M2": { id: "M2", title: "Tea with the captain", body: "Today at 4:00 PM in the Lantern Lounge." },
  "/dining/SELVANTO/confirm": table,
  "/diningAndDrinks/SELVANTO/confirm": table,
  "/purchase/confirm": { type: "cart", payload: { cartDetails: {}, cartItems: [] } },
  "/purchase": { type: "cart", payload: { cartDetails: {}, cartItems: [] } },
};

/** Paths that redirect to another page: old names, external services, and pages that only open from another page. */
const REDIRECTING_PATHS = [
  "/account",
  "/account/bookings/missing/connect",
  "/checkin",
  "/checkin/0/travelDocumentMenu/selectedDocument",
  "/checkin/select",
  "/complimentary",
  "/content/quillmar/guidedPages/photos",
  "/content/quillmar/venues/MARRIVEL/order",
  "/content/quillmar/venues/MARRIVEL/order/confirmation",
  "/content/quillmar/venues/MARRIVEL/order/status",
  "/events/2026031080/reserve",
  "/inRoomOrdering/confirmation",
  "/internetplans",
  "/login/simple/verify",
  "/logout",
  "/news",
  "/photos",
  "/positivesurprises/M2",
  "/shorex/417031/cancel",
  "/shorex/417031/cancel/confirmation",
  "/shorex/417031/confirm",
  "/shorex/417031/survey",
  "/testhooks",
  "/tundrel/photos",
];

/** Returns the problems on the current page. Some disappear once the page has finished loading. */
const findPageProblems = (page: Page) =>
  page.evaluate(() => {
    const isShown = (selector: string) =>
      [...document.querySelectorAll(selector)].some((part) => part.checkVisibility());
    const main = document.querySelector("main") ?? document.body;
    const problemChecks = {
      "is blank": !main.textContent?.trim() && !isShown("main img, main svg, [role=dialog], [role=alertdialog]"),
      "doesn't finish loading": isShown("[data-busy]"),
      "is wider than the screen": [document.documentElement, main].some((box) => box.scrollWidth > box.clientWidth + 1),
      // This is normal for four seconds after the app has opened a new window.
      "is hidden from screen readers": isShown("#root[aria-hidden]"),
      "has crashed": main.textContent?.includes("Oops, something went wrong"),
    };
    return Object.entries(problemChecks).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
  });

/** Returns a message for each visible button that another element covers, even after scrolling to the button. */
const findCoveredButtons = (page: Page) =>
  page.evaluate(() => {
    const findCover = (button: Element) => {
      const { left, top, width, height } = button.getBoundingClientRect();
      const hit = document.elementFromPoint(left + width / 2, top + height / 2);
      return !hit || button.contains(hit) || hit.closest("label")?.contains(button) ? null : hit;
    };
    const name = (element: Element) =>
      `${element.tagName.toLowerCase()} "${element.getAttribute("aria-label") ?? element.textContent?.trim().slice(0, 40)}"`;
    const isUsable = (button: Element) =>
      button.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true }) &&
      !button.closest("[inert], [aria-hidden=true], :disabled");
    return [...document.querySelectorAll("button, a[href], input, select, textarea, [role=button]")]
      .filter((button) => isUsable(button) && findCover(button))
      .flatMap((button) => {
        button.scrollIntoView({ block: "center", inline: "center" });
        const cover = findCover(button);
        return cover ? [`${name(button)} is covered by ${name(cover.closest("button, a") ?? cover)}`] : [];
      });
  });

/** Errors that are normal in every situation, e.g. because the servers can't be reached. */
const EXPECTED_ERRORS = /^Navigated to unknown route|net::ERR|^WebSocket connection|TypeError: No Network/;
/**
 * Errors that are normal for other guests. The sample paths contain ids that belong to the guest on board, so the
 * servers reject other guests' requests.
 */
const EXPECTED_ERRORS_OF_OTHERS = /status of 40[0134]/;

/**
 * Paths that show nothing. This brand has no partner for payment cards, and the check-in only has content on its
 * subpages.
 */
const EMPTY_PATHS = ["/vovodivs-card/redirect", "/checkin/0"];

/** Pages that show other content without a connection, because the ship's last response could be misleading. */
const DIFFERENT_OFFLINE =
  /^\/(account\/statement|dining\/SELVANTO$|atYourService|deckplans|diningAndDrinks|forgotPassword|inbox|inRoomOrdering|pressreader|registration\/onboard|testhooks|$)/;

/**
 * Returns the lines of text on the page. Leaves out the boarding passes' creation time, because the app may load new
 * passes.
 */
const readLines = async (page: Page) =>
  (await page.getByRole("main").innerText())
    .split("\n")
    .filter((line) => line.trim() && !line.includes("Documents created on"));

/** Changes the network and makes the app check it immediately. */
async function changeNetwork(app: App, network: World["network"]) {
  await app.change({ network });
  await app.page.evaluate(() => (window.testHooks as { enableShipNetwork(): Promise<void> }).enableShipNetwork());
}

/** Waits until the page has no problems. Returns any problems that remain after ten seconds. */
async function waitForPage(app: App, path: string) {
  await app.pass(1000);
  let problems = await findPageProblems(app.page);
  for (let attempt = 0; attempt < 20 && problems.length && !EMPTY_PATHS.includes(path); attempt++) {
    await app.page.waitForTimeout(500);
    await app.pass(500);
    problems = await findPageProblems(app.page);
  }
  return problems;
}

/** Opens a page without a connection, and returns which of these lines it doesn't show within ten seconds. */
async function findLinesLostOffline(app: App, path: string, lines: string[]) {
  await openPath(app.page, path, LOCATION_STATES[path]);
  let lostLines = lines;
  for (let attempt = 0; attempt < 20 && lostLines.length; attempt++) {
    if (attempt) await app.page.waitForTimeout(500);
    await app.pass(500);
    const text = (await readLines(app.page)).join("\n");
    lostLines = lines.filter((line) => !text.includes(line));
  }
  return lostLines;
}

async function checkPages(app: App, situation: Situation, isChosen: (path: string, index: number) => boolean) {
  const { page } = app;
  const { world, findGuest, networkAfterSignIn, pages } = situation;
  const problems: string[] = [];
  /** Errors since the last page was reported. */
  const loggedErrors: string[] = [];
  page.on("pageerror", ({ message }) => loggedErrors.push(message));
  page.on("console", (message) => {
    if (message.type() === "error") loggedErrors.push(`${message.text()} ${message.location().url}`);
  });
  const isExpected = (problem: string) =>
    EXPECTED_ERRORS.test(problem) || (situation !== guestOnBoard && EXPECTED_ERRORS_OF_OTHERS.test(problem));
  const report = (path: string, pageProblems: string[]) => {
    const unexpected = [...loggedErrors.splice(0), ...pageProblems].filter((problem) => !isExpected(problem));
    if (!EMPTY_PATHS.includes(path)) problems.push(...unexpected.map((problem) => `${path}: ${problem}`));
  };

  await app.open(world);
  if (findGuest) await app.signIn(findGuest(app.guests));
  if (networkAfterSignIn) await changeNetwork(app, networkAfterSignIn);
  await app.pass(5000);
  report("/", []);

  const checkedPathnames = new Set<string>();
  const linesByPath = new Map<string, string[]>();
  for (const path of (await readRoutePaths(page)).filter(isChosen)) {
    await openPath(page, path, findMatchingPages(path) === pages ? LOCATION_STATES[path] : undefined);
    const pageProblems = await waitForPage(app, path);
    const { pathname } = new URL(page.url());
    if (!checkedPathnames.has(pathname)) pageProblems.push(...(await app.findAccessibilityProblems()));
    checkedPathnames.add(pathname);
    if (pathname === path && !DIFFERENT_OFFLINE.test(path)) linesByPath.set(path, await readLines(page));
    pageProblems.push(...(await findCoveredButtons(page)));
    // Some pages redirect because the current feature flags turn them off.
    const isRedirectUnexpected = !isFullWalk && world.flags !== "built-in" && !REDIRECTING_PATHS.includes(path);
    if (isRedirectUnexpected && !pathname.startsWith(path)) {
      pageProblems.push(`redirects to ${pathname}`);
    }
    report(path, pageProblems);
  }

  if (situation === guestOnBoard) {
    await changeNetwork(app, "offline");
    for (const [path, lines] of linesByPath) {
      const lostLines = await findLinesLostOffline(app, path, lines);
      report(path, lostLines.length ? [`lacks these lines without a connection: ${lostLines.join(" | ")}`] : []);
    }
  }
  expect(problems).toEqual([]);
}

for (const situation of SITUATIONS) {
  const { title, pages, isOnlyInFullWalk, tag } = situation;
  if (!isFullWalk && (!pages || isOnlyInFullWalk)) continue;
  // The guest on board stays signed in, because the pages are opened again without a connection.
  const belongsToSituation = (path: string) =>
    isFullWalk ? situation !== guestOnBoard || path !== "/logout" : findMatchingPages(path) === pages;
  const parts = isFullWalk ? 4 : (situation.parts ?? 1);
  for (let part = 0; part < parts; part++) {
    const details = { tag: isFullWalk ? "@all" : tag };
    test(`${title} can open every page without errors, part ${part + 1} of ${parts}`, details, async ({ app }) => {
      test.setTimeout(600_000);
      await checkPages(app, situation, (path, index) => belongsToSituation(path) && index % parts === part);
    });
  }
}
