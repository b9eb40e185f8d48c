import type { Page } from "@playwright/test";
import { type App, expect, type Guest, test, type World } from "./app";
import { openPath, readRoutePaths } from "./paths";

/** `npm run walk` opens every page in every situation, `npm test` each page once. */
const isFullWalk = process.env.WALK === "all";

interface Situation {
  world: World;
  /** Nobody signs in unless it says who. */
  guest?: (guests: Guest[]) => Guest | undefined;
  /** The network changes once the guest has signed in. */
  later?: World["network"];
}

const theGuest = ([guest]: Guest[]) => guest;
const named = (name: string) => (guests: Guest[]) => guests.find(({ firstName }) => firstName === name);
const theCrew = (guests: Guest[]) => guests.find(({ role }) => role === "crew");

/** A table that was just reserved. */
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

const aboard: World = { scenario: "onboard" };
const ON_BOARD = "a guest on board";
const SITUATIONS: Record<string, Situation> = {
  "a visitor at home": { world: {} },
  "a visitor without a connection": { world: { network: "offline" } },
  "a visitor on board": { world: aboard },
  "a guest without a voyage": { world: { scenario: "nocruise" }, guest: theGuest },
  "a guest before the voyage": { world: {}, guest: theGuest },
  "a guest before the voyage, without a connection": { world: {}, guest: theGuest, later: "offline" },
  "a guest who is about to go on board": { world: { embarks: "2026-03-10" }, guest: theGuest },
  [ON_BOARD]: { world: aboard, guest: theGuest },
  "a guest on board whom no booking names": { world: aboard, guest: named("Jorrin") },
  "a guest of the voyage ashore": { world: aboard, guest: theGuest, later: "cloud" },
  "a guest of the voyage without a connection": { world: aboard, guest: theGuest, later: "offline" },
  "the crew": { world: aboard, guest: theCrew },
  // All others have every area open, these what the operator has today.
  "a guest of today before the voyage": { world: { flags: "built-in" }, guest: theGuest },
  "a guest of today at the pier": { world: { flags: "built-in", embarks: "2026-03-10" }, guest: theGuest },
  "a guest of today on board": { world: { ...aboard, flags: "built-in" }, guest: theGuest },
};

/** Who sees these pages; a guest on board sees all others. */
const SEEN_BY: [RegExp, string][] = [
  [/^\/(landing|login|logout|forgotPassword|registration\/step)/, "a visitor at home"],
  [/^\/registration/, "a visitor on board"],
  [/^\/crew/, "the crew"],
  [/^\/(checkin|purchase)/, "a guest before the voyage"],
  [/^\/account\/bookings\/missing/, "a guest without a voyage"],
];
const whoSees = (address: string) => SEEN_BY.find(([pages]) => pages.test(address))?.[1] ?? ON_BOARD;

/** What the page before hands over, as the location's state. */
const LOCATION_STATES: Record<string, object> = {
  "/inbox/M2": { id: "M2", title: "Tea with the captain", body: "Today at 4:00 PM in the Lantern Lounge." },
  "/dining/SELVANTO/confirm": table,
  "/diningAndDrinks/SELVANTO/confirm": table,
  "/purchase/confirm": { type: "cart", payload: { cartDetails: {}, cartItems: [] } },
  "/purchase": { type: "cart", payload: { cartDetails: {}, cartItems: [] } },
};

/** These lead elsewhere: older names, services outside of the app, and pages that need what the guest has done just before. */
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

/** What is wrong with the page as it stands; a busy or empty one may have a moment yet. */
const findPageProblems = (page: Page) =>
  page.evaluate(() => {
    const isShown = (selector: string) =>
      [...document.querySelectorAll(selector)].some((part) => part.checkVisibility());
    const main = document.querySelector("main") ?? document.body;
    const faults = {
      "is blank": !main.textContent?.trim() && !isShown("main img, main svg, [role=dialog], [role=alertdialog]"),
      "stays busy": isShown("[data-busy]"),
      "is wider than the screen": [document.documentElement, main].some((box) => box.scrollWidth > box.clientWidth + 1),
      // For the four seconds in which a window opens above it.
      "is hidden from screen readers": isShown("#root[aria-hidden]"),
      "has crashed": main.textContent?.includes("Oops, something went wrong"),
    };
    return Object.entries(faults).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
  });

/** The buttons in view that a finger doesn't reach at their centre, wherever the page is scrolled. */
const findCoveredButtons = (page: Page) =>
  page.evaluate(() => {
    const whatCovers = (button: Element) => {
      const { left, top, width, height } = button.getBoundingClientRect();
      const [x, y] = [left + width / 2, top + height / 2];
      const hit = document.elementFromPoint(x, y);
      return !hit || button.contains(hit) || hit.closest("label")?.contains(button) ? null : hit;
    };
    const name = (element: Element) =>
      `${element.tagName.toLowerCase()} "${element.getAttribute("aria-label") ?? element.textContent?.trim().slice(0, 40)}"`;
    const isUsable = (button: Element) =>
      button.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true }) &&
      !button.closest("[inert], [aria-hidden=true], :disabled");
    return [...document.querySelectorAll("button, a[href], input, select, textarea, [role=button]")]
      .filter((button) => isUsable(button) && whatCovers(button))
      .flatMap((button) => {
        button.scrollIntoView({ block: "center", inline: "center" });
        const cover = whatCovers(button);
        return cover ? [`${name(button)} is covered by ${name(cover.closest("button, a") ?? cover)}`] : [];
      });
  });

/** A page that isn't there for this guest, and servers out of reach. */
const EXPECTED = /^Navigated to unknown route|net::ERR|^WebSocket connection|TypeError: No Network/;
/** The samples belong to the guest on board; the servers refuse them to others. */
const EXPECTED_OF_OTHERS = /status of 40[0134]/;

/** These show nothing: this brand has no card to whose bank a guest is taken over, and the check-in shows its steps. */
const isEmpty = (address: string) => ["/vovodivs-card/redirect", "/checkin/0"].includes(address);

/** Without a connection these say so, or have another text: what the ship last answered would mislead there. */
const NEEDS_SHIP =
  /^\/(account\/statement|dining\/SELVANTO$|atYourService|deckplans|diningAndDrinks|forgotPassword|inbox|inRoomOrdering|pressreader|registration\/onboard|testhooks|$)/;

/** The passes' time isn't among them: a page opened later may fetch them anew. */
const readLines = async (page: Page) =>
  (await page.getByRole("main").innerText())
    .split("\n")
    .filter((line) => line.trim() && !line.includes("Documents created on"));

/** The app looks for its network again at once. */
async function changeNetwork(app: App, network: World["network"]) {
  await app.change({ network });
  await app.page.evaluate(() => (window.testHooks as { enableShipNetwork(): Promise<void> }).enableShipNetwork());
}

async function checkPages(app: App, page: Page, name: string, choose: (address: string, index: number) => boolean) {
  const situation = SITUATIONS[name] as Situation;
  const faults: string[] = [];
  const seen = new Set<string>();
  const shown = new Map<string, string[]>();
  let address = "/";
  const note = (fault: string) => {
    const isExpected = EXPECTED.test(fault) || (name !== ON_BOARD && EXPECTED_OF_OTHERS.test(fault));
    if (!isExpected && !isEmpty(address)) faults.push(`${address}: ${fault}`);
  };
  page.on("pageerror", ({ message }) => note(message));
  page.on("console", (message) => message.type() === "error" && note(`${message.text()} ${message.location().url}`));
  await app.open(situation.world);
  if (situation.guest) await app.signIn(situation.guest(app.guests));
  if (situation.later) await changeNetwork(app, situation.later);
  await app.pass(5000);
  for (address of (await readRoutePaths(page)).filter(choose)) {
    const isTheirs = whoSees(address) === name.replace(" of today", "");
    await openPath(page, address, isTheirs ? LOCATION_STATES[address] : undefined);
    await app.pass(1000);
    let found = await findPageProblems(page);
    for (let waits = 0; waits < 20 && found.length && !isEmpty(address); waits++) {
      await page.waitForTimeout(500);
      await app.pass(500);
      found = await findPageProblems(page);
    }
    for (const fault of found) note(fault);
    const { pathname } = new URL(page.url());
    if (!seen.has(pathname)) for (const barrier of await app.findBarriers()) note(barrier);
    seen.add(pathname);
    if (pathname === address && !NEEDS_SHIP.test(address)) shown.set(address, await readLines(page));
    for (const button of await findCoveredButtons(page)) note(button);
    if (!isFullWalk && !pathname.startsWith(address) && !REDIRECTING_PATHS.includes(address))
      note(`leads to ${pathname}`);
  }
  if (name === ON_BOARD) {
    await changeNetwork(app, "offline");
    for (const [opened, lines] of shown) {
      address = opened;
      await openPath(page, address, LOCATION_STATES[address]);
      let lost = lines;
      for (let waits = 0; waits < 20 && lost.length; waits++) {
        if (waits) await page.waitForTimeout(500);
        await app.pass(500);
        const now = (await readLines(page)).join("\n");
        lost = lines.filter((line) => !now.includes(line));
      }
      if (lost.length) note(`shows no longer without a connection: ${lost.join(" | ")}`);
    }
  }
  expect(faults).toEqual([]);
}

/** Pages are many there, and tests run side by side. */
const PARTS: Record<string, number> = { [ON_BOARD]: 4, "a guest before the voyage": 2 };

for (const name of Object.keys(SITUATIONS)) {
  // A guest on board stays signed in: without a connection the pages are opened once more.
  const belongsToSituation = (address: string) =>
    isFullWalk ? name !== ON_BOARD || address !== "/logout" : whoSees(address) === name;
  const parts = isFullWalk ? 4 : (PARTS[name] ?? 1);
  if (!isFullWalk && name !== ON_BOARD && !SEEN_BY.some(([, who]) => who === name)) continue;
  for (let part = 0; part < parts; part++) {
    test(`${name} finds every page in order, ${part + 1} of ${parts}`, async ({ app, page }) => {
      test.setTimeout(600_000);
      await checkPages(app, page, name, (address, index) => belongsToSituation(address) && index % parts === part);
    });
  }
}
