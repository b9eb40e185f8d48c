import type { Page } from "@playwright/test";
import { expect, test } from "./app";
import { CARD, enterCard, enterNumber } from "./card";

// A payment has many steps, and each of them is slow on a busy machine.
test.slow();

async function openPayment(page: Page) {
  await page.getByRole("button", { name: /^Cart/ }).click();
  await page.getByRole("checkbox").check();
  await page.getByRole("button", { name: "Complete Transaction" }).click();
  await expect(page.getByText(/^Time Left: 1[45]m/)).toBeVisible();
}

const complete = (page: Page) => page.getByRole("button", { name: "Complete Transaction" });

test("charges the guest only once if the response to the cart checkout is lost", async ({ app, page }) => {
  await app.open();
  await app.signIn();
  await page.getByRole("button", { name: "Cart 2 items" }).click();
  const cart = page.getByRole("dialog", { name: "My Cart" });
  await expect(cart).toContainText("Total USD$217.00");
  await complete(page).click();
  await expect(cart.getByText("Please agree to the Terms and Conditions to proceed.")).toBeFocused();
  await app.checkAccess();

  await cart.getByRole("button", { name: "Remove Brenvale Grill from cart" }).click();
  await page.getByRole("button", { name: "Remove", exact: true }).click();
  await expect(cart).toContainText("Total USD$119.00");
  await cart.getByRole("button", { name: "Terms and Conditions" }).click();
  await page.getByRole("button", { name: "Accept" }).click();
  await complete(page).click();

  await expect(complete(page)).toBeDisabled();
  await enterCard(page, "5123450000000009");
  await expect(page.getByText("Card number invalid or missing").last()).toBeVisible();
  await expect(complete(page)).toBeDisabled();
  await enterNumber(page, CARD);
  // On a small phone, the button must not cover the card field that has the keyboard focus.
  await page.setViewportSize({ width: 375, height: 667 });
  for (const kind of ["faq", "securityCode", "expiryMonth"]) {
    await page.keyboard.press("Tab");
    const focused = page.locator(`[aria-label=${kind}], iframe[data-gateway=${kind}]`);
    await expect(focused).toBeFocused();
    const field = await focused.boundingBox();
    const button = await complete(page).boundingBox();
    expect((field?.y ?? 0) + (field?.height ?? 0)).toBeLessThan(button?.y ?? 0);
  }
  await complete(page).click();
  await expect(page.getByLabel("First Name")).toBeFocused();
  await app.checkAccess();
  await page.getByRole("button", { name: "Copy from Home Address" }).click();

  await app.answer({ path: "/checkout", drop: "answer" });
  await complete(page).click();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  await page.getByRole("button", { name: "view details" }).click();
  await expect(page.getByRole("heading", { name: "Whales and the Glacier's Edge" })).toBeVisible();
  await app.checkAccess();

  // The guest was charged once, and only the gateway has received the card number.
  const isCheckout = ({ path }: { path: string }) => path.endsWith("/checkout");
  const requests = await app.requests();
  expect(requests.filter(isCheckout)).toHaveLength(1);
  const others = requests.filter(({ path }) => !path.startsWith("/gateway/"));
  expect(JSON.stringify(others)).not.toContain(CARD);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/512345\w{6}0008|masterCardSessionId/);

  await page.goBack();
  await expect(page.getByRole("heading", { name: /^Good / })).toBeVisible();
  await expect(page.getByRole("button", { name: /^Cart/ })).toBeHidden();
});

test("explains why the cart closes when another device has already paid for it", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await page.getByRole("button", { name: "Cart 2 items" }).click();
  const cart = page.getByRole("dialog", { name: "My Cart" });
  await cart.getByRole("button", { name: "Remove Brenvale Grill from cart" }).click();
  await page.getByRole("button", { name: "Remove", exact: true }).click();
  await expect(cart).toContainText("Total USD$119.00");

  const emptyCart = { guestExcursionItems: [], guestDiningItems: [], guestSpaItems: [] };
  await app.answer({ method: "GET", path: "/cart/", body: emptyCart });
  await app.pass(6000);
  await app.emit("App", "resume");
  await expect(page.getByText("There is nothing left to pay in this cart.")).toBeVisible();
  await expect(cart).toBeHidden();
});

test("doesn't charge the guest if the card, the card session or the gateway fails", async ({ app, page }) => {
  await app.open();
  await app.signIn();
  await openPayment(page);
  await enterCard(page, "4000000000000002");
  await page.getByRole("button", { name: "Copy from Home Address" }).click();
  await complete(page).click();
  await expect(page.getByText("Your purchase could not be completed. Please try again later.")).toBeVisible();

  // The guest looks for another card, and the phone sleeps in the meantime.
  await page.clock.fastForward(13 * 60_000 + 5000);
  await expect(page.getByText("You have two minutes left to complete your transaction.")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await page.clock.fastForward(2 * 60_000);
  await expect(page.getByText("Sorry, your time is up and you must start again.")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("heading", { name: /^Good / })).toBeVisible();

  // The guest pays again with a new card session.
  await openPayment(page);
  await page
    .getByRole("link", { name: "Back" })
    .or(page.getByRole("button", { name: "Back" }))
    .first()
    .click();

  await app.answer({ path: "/session.js", body: "window.PaymentSession = {}" });
  await page.getByRole("button", { name: /^Cart/ }).click();
  await page.getByRole("checkbox").check();
  await complete(page).click();
  await expect(
    page.getByText("Your purchase can not be completed at this time. Please try again later."),
  ).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("heading", { name: /^Good / })).toBeVisible();
  // The app has requested a new card session for each attempt.
  const sessions = (await app.requests("/commerce/")).filter(({ status }) => status === 200);
  expect(sessions.length).toBeGreaterThan(1);
});

test("charges the guest once when a reload interrupts the purchase", async ({ app, page }) => {
  await app.open({ flags: { PROMOTIONS: false } });
  await app.signIn();
  await page.goto("/spa/massagetherapies/8101/book");
  await page.getByRole("button", { name: "Select cruise day 3, " }).click();
  await page
    .getByRole("button", { name: /Best Price/ })
    .first()
    .click();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await enterCard(page);
  await page.getByRole("button", { name: "Copy from Home Address" }).click();
  await page.getByRole("checkbox").check();
  const purchases = async () => (await app.requests("/shopping/")).filter(({ method }) => method === "POST");

  await app.answer({ method: "POST", path: "/purchase", hold: true });
  await complete(page).click();
  await expect.poll(purchases).toHaveLength(1);
  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  await page.reload();
  await expect(complete(page)).toBeVisible();
  await app.release();
  await app.pass(10_000);
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  expect(await purchases()).toHaveLength(1);
});

test("charges the cart to the onboard account in the last 72 hours before the voyage", async ({ app, page }) => {
  await app.open({ now: "2026-03-10T10:00:00", embarks: "2026-03-13" });
  await app.signIn();
  await page.getByRole("button", { name: /^Cart/ }).click();
  await page.getByRole("checkbox").check();
  await complete(page).click();
  await expect(page.getByRole("heading", { name: "Booking Confirmed!" })).toBeVisible();
  await page.getByRole("button", { name: "Go to My Itinerary" }).click();
  await expect(page).toHaveURL(/\/itinerary$/);
});
