import type { Page } from "@playwright/test";
import { expect, type Guest, test } from "./app";
import { dispatchAction } from "./dispatchAction";
import { isFullWalk, openPath, readRoutePaths } from "./paths";

/** Pages that show a guest's data. `npm run walk` opens all other pages, too. */
const PERSONAL = /^\/(account|chat|inbox|itinerary|purchase\/confirm|atYourService|$)/;

/** Names, numbers and addresses of the guest on board and their family. */
const PERSONAL_DATA = [
  "Orvan",
  "Tessaly",
  "Maris",
  "7001840",
  "4100772",
  "QPT401",
  "QP7042",
  "Lantern Quay",
  "206555014",
];

/** Message that is passed to the page as location state, which the browser keeps in its history. */
const INBOX_MESSAGE = { id: "M2", title: "Tea for Orvan Tessaly", body: "See you at four, Orvan." };

const readStorage = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie, history.state]));

const readTokens = (page: Page) =>
  page.evaluate(() => {
    const user: object = JSON.parse(localStorage.getItem("root/account/user") ?? "{}");
    return Object.entries(user).flatMap(([name, value]) => (/token$/i.test(name) && value ? [`${value}`] : []));
  });

test("the next guest on the device finds no data from the previous guest", { tag: "@all" }, async ({ app, page }) => {
  if (isFullWalk) test.setTimeout(600_000);
  await app.open({ scenario: "onboard" });
  const [guest, next] = app.guests as [Guest, Guest];
  await app.signIn(guest);
  const addresses = (await readRoutePaths(page)).filter(
    (address) => address !== "/logout" && (isFullWalk || PERSONAL.test(address)),
  );
  for (const address of addresses) {
    await openPath(page, address);
    await app.pass(1000);
  }
  await openPath(page, "/inbox/M2", INBOX_MESSAGE);
  await expect(page.getByText(INBOX_MESSAGE.title)).toBeVisible();
  const traces = [...PERSONAL_DATA, ...(await readTokens(page))];
  const findTraces = (text: string) => traces.filter((trace) => text.includes(trace));
  expect(findTraces(await readStorage(page))).toEqual(expect.arrayContaining(["Orvan", "QPT401"]));

  // Like the app's own link, replace the current page, so that the message stays ahead in the browser's history.
  await page.goBack();
  await dispatchAction(page, {
    type: "@@router/CALL_HISTORY_METHOD",
    payload: { method: "replace", args: ["/logout"] },
  });
  await expect(page).toHaveURL("/landing");
  await app.pass(2000);
  const requestCount = (await app.requests()).length;
  expect(findTraces(await readStorage(page))).toEqual([]);
  for (const go of ["reload", "goForward", "goBack", "goBack", "goBack"] as const) {
    await page[go]();
    await expect(page).toHaveURL("/landing");
    expect(findTraces(await page.content())).toEqual([]);
  }

  await app.signIn(next);
  // The previous guest had opened more pages than this guest. Going back must still lead to this guest's last page.
  await openPath(page, "/deckplans");
  await openPath(page, "/info-about");
  await page.goBack();
  await expect(page).toHaveURL("/deckplans");
  for (const address of addresses.filter((address) => !findTraces(address).length)) {
    await openPath(page, address);
    await app.pass(1000);
    expect(findTraces(await page.content()), address).toEqual([]);
  }
  await app.pass(2000);
  expect(findTraces(await readStorage(page))).toEqual([]);
  const newRequests = (await app.requests()).slice(requestCount);
  expect(newRequests.filter((request) => findTraces(JSON.stringify(request)).length)).toEqual([]);
});
