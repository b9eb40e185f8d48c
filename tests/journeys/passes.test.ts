import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { Page } from "@playwright/test";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { expect, test } from "./app";

const decoder = createRequire(import.meta.url).resolve("zxing-wasm/reader/zxing_reader.wasm");
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(decoder)).buffer } });

/** Returns the barcodes that a scanner can read on the screen while the browser's dark mode is on. */
async function scanBarcodes(page: Page) {
  const browser = await page.context().newCDPSession(page);
  await browser.send("Emulation.setAutoDarkModeOverride", { enabled: true });
  const codes = await readBarcodes(new Uint8Array(await page.screenshot()), {
    formats: ["Code128"],
    tryRotate: false,
    tryInvert: false,
  });
  return codes.map(({ text }) => text);
}

/** Clicks a button on the visible card. The other cards have the same button, but it is inert. */
const clickVisibleButton = (page: Page, name: string) =>
  page.getByRole("button", { name }).and(page.locator(":not([inert] *)")).click();

const getBrightnessChanges = async (page: Page) => {
  const calls = await page.evaluate(() => window.phone.calls);
  return calls.flatMap(({ method, options }) => (method === "setBrightness" ? (options?.brightness ?? []) : []));
};

test("shows scannable boarding passes offline", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await page.getByRole("button", { name: "Boarding Pass", exact: true }).click();
  await expect(page.getByRole("img", { name: "Boarding Pass Barcode" }).first()).toBeVisible();
  await app.pass(2000);

  // The guest would have to enter the password again, which isn't possible without a connection.
  await app.changeStored("account/user", { ssoRefreshTokenExpiration: "2026-03-01T00:00:00Z" });
  await app.change({ network: "offline" });
  await page.reload();
  await expect(page.getByText("Ms. Lisenne Corvane")).toBeVisible();
  await expect.poll(() => scanBarcodes(page)).toEqual(["M70018501"]);
  await page.getByRole("button", { name: "ticket 2" }).click();
  await app.pass(1000);
  await expect.poll(() => scanBarcodes(page)).toEqual(["M70018502"]);

  // A tap on one card turns over all cards.
  await clickVisibleButton(page, "Tap for more information");
  await expect(page.getByText("410088502")).toBeVisible();
  await page.getByRole("button", { name: "ticket 1" }).click();
  await app.pass(1000);
  await expect(page.getByText("410088501")).toBeVisible();
  await page.getByRole("button", { name: "View front of boarding pass" }).click();
  await expect.poll(() => scanBarcodes(page)).toEqual(["M70018501"]);

  await page.getByRole("button", { name: "Home", exact: true }).click();
  await expect.poll(() => getBrightnessChanges(page)).toEqual([1, 0.5]);
});

test("on board, the wallet contains a key card and tickets for the day", async ({ app, page }) => {
  await app.open({ scenario: "onboard" });
  await app.signIn();
  // The servers don't return key cards yet, so store one on the phone.
  await app.changeStored("account/digitalKeycard", {
    resBoardCC: "QP7042K",
    firstName: "Orvan",
    lastName: "Tessaly",
    shipName: "Quillmar Pellaven",
    musterStation: "Muster Station B",
    lifeboat: "12",
    loyaltyLevel: "GM",
  });
  await page.goto("/account/wallet");
  await page.getByRole("link", { name: "Tidewell Pass" }).click();
  await expect(page.getByRole("img", { name: "loyalty level - gold" })).toBeVisible();
  await expect.poll(() => scanBarcodes(page)).toEqual(["QP7042K"]);
  await page.getByRole("button", { name: "Go back" }).click();

  await page.getByRole("link", { name: /Totems and Tideflats Walk/ }).click();
  await expect.poll(() => scanBarcodes(page)).toEqual(["QP7042O"]);
  await clickVisibleButton(page, "Terms and Conditions");
  await page.getByRole("button", { name: "Close Drawer" }).click();
  await page.getByRole("button", { name: "ticket 4" }).click();
  await app.pass(1000);
  await expect.poll(() => scanBarcodes(page)).toEqual(["QP7044W"]);
  await app.checkAccess();
  await page.getByRole("dialog").getByRole("button", { name: "Go back" }).click();

  await page.getByRole("link", { name: /The Long Way North/ }).click();
  await expect(page.getByText("C12, C13, C14, C15").first()).toBeVisible();
  await expect.poll(() => scanBarcodes(page)).toEqual(["QP7042O"]);

  // The ship's Wi-Fi accepts every request, but never responds.
  await app.answer({ path: "/", hold: true });
  await page.goto("/account/wallet");
  await expect(page.getByRole("link", { name: /The Long Way North/ })).toBeVisible();
});

test("keeps boarding passes available offline after an app update", async ({ app, page }) => {
  await app.open({ embarks: "2026-03-10", flags: "built-in", phone: "ios" }, "/login");
  await app.answer({ path: "/boardingPass/", body: [], times: 1 });
  await page.getByRole("textbox", { name: "Email Address" }).fill(app.guests[0]?.login ?? "");
  await page.getByRole("textbox", { name: "Password" }).fill(app.guests[0]?.password ?? "");
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByRole("heading", { name: "Right to it" })).toBeVisible();
  // Meanwhile, the guest has checked in on the website.
  await app.pass(6000);
  await app.emit("App", "resume");
  await expect.poll(() => app.requests("/checkin/v1.0.0/boardingPass")).toHaveLength(2);
  await app.pass(2000);
  await app.change({ network: "offline" });
  await page.goto("/account/wallet");
  const boardingPasses = page.getByRole("link", { name: /Boarding Pass 2 Passes/ });
  await expect(boardingPasses).toBeVisible();
  // The phone updated the app overnight.
  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  await page.reload();
  await expect(boardingPasses).toBeVisible();
});

test("shows an excursion ticket offline, even if it was never opened before", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: "2026-03-10T12:30:00" });
  await app.signIn();
  const ticket = page.getByRole("button", { name: "View Shore Excursion Ticket" });
  await expect(ticket).toBeVisible();
  await app.pass(2000);
  await app.change({ network: "offline" });
  await ticket.click();
  const barcode = page.getByRole("img", { name: /barcode/i }).first();
  await expect(barcode).toBeVisible();
  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  await page.reload();
  await expect(barcode).toBeVisible();
});

const INVOICE = "/guest/v1.0.0/user/70018401/invoice";

test("shows the onboard account's balance, or an error if the request fails", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await page.goto("/account/statement");
  const table = page.getByRole("table");
  await expect(table.getByRole("row", { name: "Balance Due USD: $699.50" })).toBeVisible();
  await expect(table.getByRole("row", { name: /Onboard credit Orvan Tessaly \$\s?\(200.00\)/ })).toBeVisible();
  await expect(table.getByRole("row", { name: "Non-refundable Balance USD: ($100.00)" })).toBeVisible();
  await expect(page.getByText("Recent charges may not yet appear")).toBeVisible();

  await app.answer({ path: INVOICE, patch: { balanceDue: 712.25 } });
  await app.pullDown();
  await expect(table.getByRole("row", { name: "Balance Due USD: $712.25" })).toBeVisible();
  // The guest returns from another app. The first request fails.
  await app.release();
  for (const status of [500, undefined]) {
    await app.answer({ path: INVOICE, status, times: 1 });
    const answered = page.waitForResponse(/invoice/);
    await app.emit("App", "resume");
    await answered;
    await expect(table.getByRole("row", { name: `Balance Due USD: $${status ? "712.25" : "699.50"}` })).toBeVisible();
  }

  const open = (tab: string) => page.getByRole("tab", { name: tab }).click();
  await app.answer({ path: INVOICE, status: 500, times: 1 });
  await open("Wallet");
  await open("Account");
  await expect(page.getByText("Unable to fetch onboard account")).toBeVisible();

  // A response that arrives after the guest has left the page must not appear on the next visit.
  await app.answer({ path: INVOICE, hold: true });
  await open("Wallet");
  await open("Account");
  await expect(page.getByText("Fetching your onboard account")).toBeVisible();
  await open("Wallet");
  await expect(page.getByRole("heading", { name: "My Wallet" }).last()).toBeVisible();
  await app.release();
  await app.answer({ path: INVOICE, patch: { transactions: [], balanceDue: 0, nonRefundableBalance: 0 } });
  await open("Account");
  await expect(page.getByRole("row", { name: "Balance Due USD: $0.00" })).toBeVisible();
  await expect(page.getByRole("row")).toHaveCount(3);
});

test("a guest can download the final statement of a past voyage as a PDF", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await page.goto("/account/statement");
  const view = page.getByRole("button", { name: /^View statement for booking .*QPC311/ });
  await view.click();
  await expect(page.getByRole("row", { name: "Balance Due USD: $699.50" })).toBeVisible();
  await expect(page.getByRole("heading", { name: "Final Onboard Account" })).toBeVisible();
  await app.checkAccess();
  await page.getByRole("button", { name: "Back To Statements" }).click();

  const download = page.getByRole("button", { name: /^Download statement PDF/ });
  await download.click();
  await expect.poll(() => app.phoneCalls("Share")).toHaveLength(1);
  const [[written], [shared]] = await Promise.all([app.phoneCalls("Filesystem"), app.phoneCalls("Share")]);
  expect(written).toMatchObject({ directory: "DOCUMENTS", data: expect.stringMatching(/^JVBERi/) });
  expect(written).not.toHaveProperty("encoding");
  expect(shared).toMatchObject({
    dialogTitle: "Share PDF",
    url: expect.stringMatching(/final-statement-pdf-\d{6}\.pdf$/),
  });

  // The guest can download the statement again right after the first download.
  await download.click();
  await expect.poll(() => app.phoneCalls("Share")).toHaveLength(2);

  await app.answer({ path: "/fms/finalStatement", status: 500, times: 1 });
  await download.click();
  await expect
    .poll(() => app.phoneCalls("Dialog"))
    .toMatchObject([{ message: expect.stringContaining("Something went wrong while attempting to view the pdf") }]);

  // If there is no PDF, the app opens the account and shows an error.
  const pdfButton = page.getByRole("button", { name: "Download PDF" });
  await app.answer({ path: "/onboard/statement", status: 500, times: 1 });
  await download.click();
  await expect(page.getByRole("heading", { name: "Final Onboard Account" })).toBeVisible();
  await expect(page.getByRole("alert").filter({ hasText: /\w/ })).toBeVisible();
  await expect(pdfButton).toBeHidden();
  await page.reload();
  await expect(page.getByRole("row", { name: "Balance Due USD: $699.50" })).toBeVisible();
  await page.goBack();
  await expect(view).toBeVisible();
  await page.goForward();
  await expect(page.getByRole("row", { name: "Balance Due USD: $699.50" })).toBeVisible();
  await page.goBack();
  await app.answer({ path: "/fms/finalStatement", patch: { transactions: [] }, times: 1 });
  await download.click();
  await expect(page.getByRole("main").getByRole("listitem")).toHaveCount(3);
  expect(await app.phoneCalls("Share")).toEqual([]);
  await page.goBack();

  await page.getByRole("tab", { name: "Wallet" }).click();
  await expect(page.getByRole("link", { name: /Boarding Pass 2 Passes/ })).toBeVisible();
});
