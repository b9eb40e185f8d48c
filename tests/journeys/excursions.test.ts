import type { Page } from "@playwright/test";
import { App, expect, test } from "./app";
import { enterCard } from "./card";

const MORNING = "2026-03-10T07:00:00";

test("a family on board can book an excursion only once", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: MORNING });
  await app.signIn();
  await page.goto("/shorex");
  await expect(page.getByText("Arrive: 8:00 AM · All aboard: 5:30 PM")).toBeVisible();
  await expect(page.getByRole("heading", { level: 2 }).first()).toHaveText("Misty Fjords by Floatplane");
  // Each excursion has its own picture, so the app must not load the general pictures.
  await expect(page.locator("main img")).toHaveCount(4);
  const pictures = (await app.requests()).map(({ path }) => path);
  expect(pictures.filter((path) => /(forest|juneau)\.svg$/.test(path))).toEqual([]);
  await page.getByRole("heading", { level: 2 }).last().scrollIntoViewIfNeeded();
  await page.getByRole("combobox", { name: "Select date" }).selectOption("Mar 11: Juneau, Alaska");
  const first = page.getByRole("heading", { level: 2 }).first();
  await expect(first).toHaveText("Your Own Boat: Catch and Cook");
  await expect(first).toBeInViewport();
  await app.checkAccess();

  await page.getByRole("link", { name: /^Whales and the Glacier's Edge/ }).click();
  await expect(page.getByRole("heading", { name: "Whales and the Glacier's Edge" })).toBeVisible();
  await expect(page.getByText("$189.00 / Adult")).toBeVisible();
  await app.checkAccess();
  await page.getByRole("tab", { name: "Cancellation" }).click();
  await expect(page.getByText(/cancel/i).last()).toBeVisible();
  await page.getByRole("link", { name: "Book Now: Whales and the Glacier's Edge: 10:00 AM" }).click();

  // Each departure time has its own URL, but focus must stay in the field.
  const time = page.getByRole("combobox");
  await time.focus();
  for (const [key, address] of [
    ["ArrowDown", /417042\/book$/],
    ["ArrowUp", /417041\/book$/],
  ] as const) {
    await time.press(key);
    await expect(page).toHaveURL(address);
    await expect(time).toBeFocused();
  }

  const book = page.getByRole("button", { name: "Confirm Booking" });
  await expect(page.getByText("Total Price: $706.00")).toBeVisible();
  await book.click();
  await expect(page.getByText("You must accept the terms and conditions")).toBeVisible();
  await page.getByRole("checkbox", { name: "Mr. Pell Tessaly" }).uncheck();
  await expect(page.getByText("Total Price: $567.00")).toBeVisible();
  await page.getByRole("button", { name: "Terms and Conditions" }).click();
  await page.getByRole("button", { name: "Accept" }).click();

  // Other guests fill the excursion before this guest confirms.
  await app.change({ events: { 417041: { taken: 38 } } });
  // This button is where the "Accept" button just was, so the app would ignore a click as the second half of a
  // double-click. Use the keyboard instead.
  await book.press("Enter");
  await expect(page.getByText(/There are no spaces left on this excursion/)).toBeVisible();
  await app.change({ events: {} });
  // The ship takes a while to book the excursion, and its response is lost.
  await app.answer({ method: "POST", path: "/excursions/v1.0.0/user/", drop: "answer" });
  await app.answer({ path: "/schedule", body: [], times: 1 });
  await book.click();
  await app.pass(11_000);
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  await page.getByRole("button", { name: "view details" }).click();
  await expect(page.getByText("Total Price: $567.00")).toBeVisible();
  const bookingRequests = await app.requests("/excursions/v1.0.0/user/");
  expect(bookingRequests.filter(({ method }) => method === "POST")).toHaveLength(2);

  await page.goBack();
  await expect(page.getByRole("checkbox", { name: "Mr. Orvan Tessaly (Booked)" })).toBeDisabled();
  await expect(page.getByRole("checkbox", { name: "Mr. Pell Tessaly" })).toBeEnabled();
  await page.goForward();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeHidden();
});

test("confirms an excursion booking whose response was lost", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: MORNING });
  await app.signIn();
  await page.goto("/shorex/417061/book");
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await app.answer({ method: "POST", path: "/excursions/v1.0.0/user/", drop: "answer" });
  await app.answer({ path: "/schedule", body: [], times: 2 });
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await app.pass(11_000);
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole("checkbox", { name: /\(Booked\)$/ })).toHaveCount(4);
  await expect(page.getByText(/^The connection was lost/)).toBeHidden();
});

test("keeps the excursion booking's error message when the guest list is reordered", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: MORNING, phone: "ios" });
  await app.signIn();
  const tour = { idTourDprt: 417041, bookedUsers: ["70018401"], dateDprt: "2026-03-11", timeDprt: "10:00" };
  await app.answer({ path: "/schedule", body: [{ schedule: [{ type: "SHOREX", data: [tour] }] }] });
  await page.goto("/shorex/417041/book");
  await expect(page.getByRole("checkbox", { name: "Mr. Orvan Tessaly (Booked)" })).toBeVisible();
  for (const name of ["Mrs. Maris Tessaly", "Mrs. Wenna Tessaly"]) await page.getByRole("checkbox", { name }).uncheck();
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await app.answer({ method: "POST", path: "/excursions/v1.0.0/user/", drop: true });
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await app.pass(11_000);
  await expect(page.getByText(/It may have reached us/)).toBeVisible();

  const party = ["3 Pell", "2 Maris", "1 Orvan"].map((guest) => guest.split(" "));
  const body = party.map(([id, firstName]) => ({ userID: `7001840${id}`, firstName, lastName: "Tessaly" }));
  await app.answer({ path: "/party", body });
  await app.emit("App", "resume");
  await expect(page.getByRole("checkbox").first()).toHaveAccessibleName("Pell Tessaly");
  await expect(page.getByRole("checkbox", { name: "Pell Tessaly" })).toBeChecked();
  await expect(page.getByRole("checkbox", { name: "Maris Tessaly" })).not.toBeChecked();
  await expect(page.getByText(/It may have reached us/)).toBeVisible();
});

test("sends the same excursion booking again after its response was lost", async ({ app, page }) => {
  await app.open({ scenario: "ashore", now: MORNING, reservations: "pending" });
  await app.signIn();
  await page.goto("/shorex/417061/book");
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await app.answer({ method: "POST", path: "/excursions/v1.0.0/user/", drop: "answer", times: 1 });
  const book = page.getByRole("button", { name: "Confirm Booking" });
  await book.click();
  await app.pass(11_000);
  await expect(page.getByText(/It may have reached us/)).toBeFocused();
  await page.reload();
  await book.click();
  await expect(page.getByRole("heading", { name: "Excursion Pending" })).toBeVisible();
  const requests = (await app.requests("/excursions/v1.0.0/user/")).filter(({ method }) => method === "POST");
  expect(requests).toHaveLength(2);
  expect(requests[0]?.body).toEqual(requests[1]?.body);
  await app.change({ reservations: "confirmed" });
  await app.pass(31_000);
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
});

test("shows a pending excursion's confirmation when the guest returns to the ship", async ({ app, page }) => {
  await app.open({ scenario: "ashore", now: MORNING, reservations: "pending" });
  await app.signIn();
  await page.goto("/shorex/417061/book");
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await expect(page.getByRole("heading", { name: "Excursion Pending" })).toBeVisible();
  const boat = { idTourDprt: 417061, bookedUsers: ["70018401"], dateDprt: "2026-03-11", timeDprt: "11:00" };
  const body = [{ date: "2026-03-11", schedule: [{ type: "SHOREX", data: [boat] }] }];
  await app.answer({ path: "/schedule", body });
  await app.change({ network: "ship" });
  await page.reload();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
});

test("doesn't offer a private boat again while its booking is pending", async ({ app, page }) => {
  await app.open({ scenario: "ashore", now: MORNING, reservations: "pending" });
  await app.signIn();
  await page.goto("/shorex/417061/book");
  const book = page.getByRole("button", { name: "Confirm Booking" });
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await book.click();
  await page.getByRole("button", { name: "Book More" }).click();
  await page.getByRole("combobox", { name: "Select date" }).selectOption("Mar 11: Juneau, Alaska");
  await expect(page.getByRole("link", { name: "Details: Your Own Boat: Catch and Cook" })).toBeVisible();

  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  await page.goto("/shorex/417061/book");
  await expect(page.getByRole("checkbox", { name: /\(Booked\)$/ })).toHaveCount(4);
  await expect(page.getByText("You must select at least one guest")).toBeHidden();
  await expect(book).toBeDisabled();

  // For another excursion at the same time, the form marks the guests who can't go.
  await page.goto("/shorex/417041/book");
  await expect(page.getByRole("checkbox", { name: "Mr. Orvan Tessaly (Overlapping Excursion)" })).toBeDisabled();
  await expect(page.getByRole("checkbox", { name: "Mr. Pell Tessaly" })).toBeEnabled();
});

test("a guest can add an excursion to the cart before the voyage", async ({ app, page }) => {
  await app.open({ now: MORNING });
  await app.signIn();
  await page.goto("/shorex");
  await page.getByRole("combobox", { name: "Select date" }).selectOption("Apr 13: Sitka, Alaska");
  await page.getByRole("link", { name: "Book Now" }).first().click();
  await expect(page.getByText(/You have shore excursion credit/)).toBeVisible();
  await page.getByRole("button", { name: "Add to Cart" }).click();
  await expect(page.getByText("Added to your Cart")).toBeVisible();
});

test("charges the card only for the guests who were selected for an excursion", async ({ app, page }) => {
  test.slow();
  await app.open({ now: MORNING, flags: { PROMOTIONS: false } });
  await app.signIn();
  await page.goto("/shorex");
  await page.getByRole("combobox", { name: "Select date" }).selectOption("Apr 13: Sitka, Alaska");
  await page.getByRole("link", { name: "Book Now" }).first().click();
  const adrel = page.getByRole("checkbox", { name: "Adrel Corvane" });
  await adrel.uncheck();
  const submit = page.getByRole("button", { name: "Confirm Booking" });
  await submit.click();
  await expect(page.getByText("$477.00")).toBeVisible();
  // The form keeps the guest's choice when they go back to it.
  await page.goBack();
  await expect(adrel).not.toBeChecked();
  await submit.click();
  await enterCard(page);
  await page.getByRole("button", { name: "Copy from Home Address" }).click();
  await page.getByRole("checkbox").check();
  await page.getByRole("button", { name: "Complete Transaction" }).click();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  const purchases = await app.requests("/excursions/v1.0.0/tour/companyCode/QMR/purchase");
  expect(purchases.map(({ body }) => body)).toMatchObject([{ excursionCartItems: { length: 3 } }]);
});

async function openCancellation(page: Page) {
  await page.goto("/itinerary");
  await page.getByRole("tab", { name: "Day 4" }).click();
  await page.getByRole("button", { name: "view Sea Kayaks to Eagle Islands options" }).press("Enter");
  await page.getByRole("button", { name: "Remove" }).click();
  await page.getByRole("button", { name: "Yes, Cancel" }).click();
  await expect(page.getByText("$476.00")).toBeVisible();
}

test("two devices can't both cancel the same guest's excursion", async ({ app, page, browser }) => {
  await app.open({ now: MORNING });
  await app.signIn();
  const other = new App(await (await browser.newContext()).newPage());
  await other.join(app);
  await other.signIn();
  await openCancellation(page);
  await openCancellation(other.page);
  const confirm = { name: "Confirm Cancellation" };
  const adrel = { name: "Mr. Adrel Corvane" };

  await page.getByRole("checkbox", adrel).uncheck();
  await expect(page.getByText("$347.00")).toBeVisible();
  await page.getByRole("button", confirm).click();
  await expect(page.getByText("Refund Complete", { exact: true })).toBeVisible();

  await other.page.getByRole("checkbox", { name: "Ms. Lisenne Corvane" }).uncheck();
  await other.page.getByRole("button", confirm).click();
  await expect(other.page.getByText(/^Some of these guests have been cancelled already/)).toBeFocused();
  await expect(other.page.getByRole("checkbox")).toHaveCount(1);
  await expect(other.page.getByRole("checkbox", adrel)).toBeChecked();
  await other.page.getByRole("button", confirm).click();
  await expect(other.page.getByText("$129.00").first()).toBeVisible();
  await expect(other.page.getByText("Refund Complete", { exact: true })).toBeVisible();
  const refunds = await app.requests("/shopping/v1.0.0/companyCode/QMR/refund");
  expect(refunds.map(({ body }) => body)).toMatchObject([
    { shoppingRefund: { guestItemIds: { length: 3 } } },
    { shoppingRefund: { guestItemIds: { length: 1 } } },
  ]);

  // The first device must load the cancellation before the guest can pay for another booking.
  await page.goto("/shorex/451021/book");
  await expect(page.getByRole("checkbox", adrel)).toBeEnabled();

  // Only the planner links to the cancellation page.
  await page.goto("/shorex/451021/cancel");
  await expect(page).not.toHaveURL(/cancel$/);
});

test("doesn't book an excursion before the guest has seen its new price", async ({ app, page }) => {
  await app.open({ scenario: "precruise", now: "2026-03-10T20:00:00", embarks: "2026-03-11", phone: "ios" });
  await app.signIn();
  await page.goto("/shorex");
  await page.getByRole("combobox", { name: "Select date" }).selectOption({ index: 3 });
  await page.getByRole("link", { name: /^Book Now: Whales/ }).click();
  await expect(page.getByText("Total Price: $796.00")).toBeVisible();
  const address = page.url();
  await app.reopen("2026-03-11T10:00:00", { network: "offline" });
  await page.goto(address);
  // The guest's selection must be kept when the excursion is loaded again.
  await page.getByRole("checkbox", { name: "Adrel Corvane" }).uncheck();
  await expect(page.getByText("Total Price: $577.00")).toBeVisible();
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  // The connection comes back slowly. The app must not send a booking at a price that the guest hasn't seen.
  await app.answer({ path: "/", hold: true });
  await app.change({ network: "cloud" });
  await app.emit("Network", "networkStatusChange", { connected: true, connectionType: "cellular" });
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await app.release();
  await expect(page.getByText("Total Price: $517.00")).toBeVisible();
  await expect(page.getByText(/^There was a problem connecting to the network/)).toBeVisible();
  expect((await app.requests("/excursions/v1.0.0/user/")).filter(({ method }) => method === "POST")).toEqual([]);
  await expect(page.getByRole("checkbox", { name: "Adrel Corvane" })).not.toBeChecked();
});

test("doesn't confirm an excursion booking while the device is offline", async ({ app, page }) => {
  await app.open({ scenario: "precruise", now: "2026-03-10T20:00:00", embarks: "2026-03-11", phone: "ios" });
  await app.signIn();
  await page.goto("/shorex");
  const day = page.getByRole("combobox", { name: "Select date" });
  await day.selectOption({ index: 4 });
  await expect(page.getByRole("link", { name: /^Book Now: Sea Otters/ }).first()).toBeVisible();
  await day.selectOption({ index: 3 });
  await expect(page.getByRole("link", { name: /^Book Now: Whales/ })).toBeVisible();
  await app.reopen("2026-03-11T10:00:00", { network: "cloud" });
  await page.goto("/shorex/451041/book");
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  // The OS kills the app while this page is open.
  await app.reopen("2026-03-11T10:20:00", { network: "offline" });
  await page.goto("/shorex");
  await day.selectOption({ index: 4 });
  await page
    .getByRole("link", { name: /^Book Now: Sea Otters/ })
    .first()
    .click();
  await page.getByRole("checkbox", { name: /^I agree/ }).check();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await expect(page.getByText(/^There was a problem connecting to the network/)).toBeVisible();
  await expect(page.getByRole("button", { name: "Confirm Booking" })).toBeVisible();
});
