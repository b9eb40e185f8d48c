import type { Locator } from "@playwright/test";
import { type App, expect, test } from "./app";

const CREATE = "/order/v1.0.0/companyCode/QMR/create";

/** Waits until the page with the guest's orders shows this status. */
const waitForOrderStatus = (app: App, order: Locator, status: string) =>
  expect(async () => {
    await app.pass(60_000);
    await expect(order).toContainText(status, { timeout: 500 });
  }).toPass();

/** Opens the page with the venues where guests on board can order. */
async function openAtYourService(app: App, now = "2026-03-10T10:00:00") {
  await app.open({ scenario: "onboard", now });
  await app.signIn();
  await app.page.goto("/atYourService");
}

test("a guest can order a drink and follow the order's status", async ({ app, page }) => {
  test.slow();
  await openAtYourService(app);
  await page.getByRole("link", { name: "Skerry Bar, Drinks for the pool" }).click();
  await expect(page.getByRole("link", { name: "Iced Tea with Mint" })).toContainText("Complimentary");
  await expect(page.getByRole("heading", { name: "Small and warm" })).toBeHidden();

  // The guest looks at this drink without adding it to the order.
  await page.getByRole("link", { name: "Fog Lemonade" }).click();
  await page.getByRole("button", { name: "add one quantity" }).click();
  await page.goBack();
  await page.getByRole("link", { name: "Sail-Away" }).click();
  await page.getByRole("button", { name: "Plenty" }).click();
  await expect(page.getByRole("button", { name: "Some ice" })).toHaveAttribute("aria-pressed", "false");
  await page.getByRole("button", { name: "Double gin" }).click();
  await page.getByRole("button", { name: "add one quantity" }).click();
  await page.getByLabel("Please list any dietary").fill("No lemon, please");
  await expect(page.getByText("Item Total: $34.00")).toBeVisible();
  await page.getByRole("button", { name: "Add to Order" }).click();
  await expect(page.getByText("Added to cart.")).toBeVisible();

  // The OS kills the app while it shows the summary. The guest can still add items to the same order.
  await page.getByRole("button", { name: "View Cart (2)" }).click();
  await expect(page.getByRole("button", { name: "Submit Order" })).toBeVisible();
  await page.goto("/atYourService");
  await page.getByRole("link", { name: "Skerry Bar, Drinks for the pool" }).click();
  await page.getByRole("link", { name: "Iced Tea with Mint" }).click();
  await page.getByRole("button", { name: "Add to Order" }).click();
  await page.getByRole("button", { name: "View Cart (3)" }).click();
  await expect(page.getByText("Plenty, Double gin($4.00), No lemon, please")).toBeVisible();
  await app.checkAccess();
  await page.getByRole("button", { name: "Submit Order" }).dblclick();
  await expect(page.getByRole("heading", { name: "Order Confirmed!" })).toBeVisible();
  await expect(page.getByText(/^Your order number is #\d{3} .* the Skerry Bar on Deck 10/)).toBeVisible();
  const orders = await app.requests(CREATE);
  expect(orders.map(({ body }) => body)).toMatchObject([{ items: [{ quantity: 2 }, { quantity: 1 }] }]);
  await app.checkAccess();

  await page.getByRole("button", { name: "View My Order" }).click();
  const order = page.getByRole("listitem").filter({ hasText: "Skerry Bar" });
  await waitForOrderStatus(app, order, "Your order is currently in progress.");
  await expect(order).toContainText("March 10, 2026 - Processing");
  await expect(order).toContainText("2 - Sail-Away : Plenty, Double gin");
  await page.goto("/atYourService");
  await page.getByRole("button", { name: "View Orders" }).click();
  await waitForOrderStatus(app, order, "Please proceed toward Skerry Bar on Deck 10, by the pool");
});

test("places a drink order only once when responses are lost", async ({ app, page }) => {
  test.slow();
  await openAtYourService(app);
  await page.getByRole("link", { name: "Marrivel Café, Ready in five minutes" }).click();
  const order = async (item: string) => {
    await page.getByRole("link", { name: item }).click();
    await page.getByRole("button", { name: "Add to Order" }).click();
    await page.getByRole("button", { name: "View Cart (1)" }).click();
    await page.getByRole("button", { name: "Submit Order" }).click();
  };
  const confirmed = page.getByRole("heading", { name: "Order Confirmed!" });

  // The venue receives the order, but its response is lost.
  await app.answer({ path: "/create", drop: "answer", times: 1 });
  await order("Overnight Oats");
  await expect(confirmed).toBeVisible();

  // For a second after a successful order, the app treats another order as a double tap and ignores it.
  await app.pass(1000);
  // Now, the request for the order's status fails, too. The guest closes the app and tries again later.
  await page.getByRole("button", { name: "Order More" }).click();
  await page.getByRole("link", { name: /^Marrivel/ }).click();
  await app.answer({ path: "/create", drop: "answer" });
  await app.answer({ path: "fidelioId=", drop: true });
  await order("Harbor Latte");
  await expect(async () => {
    await app.pass(5000);
    await expect(page.locator("#formerror")).toBeVisible({ timeout: 500 });
  }).toPass();
  await app.release();
  await page.reload();
  await page.getByRole("button", { name: "Submit Order" }).click();
  await expect(confirmed).toBeVisible();
  expect(await app.requests(CREATE)).toHaveLength(2);
});

test("tells the guest when an item is sold out or the venue has closed", async ({ app, page }) => {
  await openAtYourService(app, "2026-03-10T10:29:00");
  await page.getByRole("link", { name: /^Marrivel/ }).click();
  for (const item of ["Cardamom Bun", "Overnight Oats"]) {
    await page.getByRole("link", { name: item }).click();
    await page.getByRole("button", { name: "Add to Order" }).click();
  }
  await page.getByRole("button", { name: "View Cart (2)" }).click();
  await app.pass(60_000);
  const submit = page.getByRole("button", { name: "Submit Order" });
  const dialog = page.getByRole("alertdialog");
  await submit.click();
  await expect(dialog).toContainText("no longer available");
  await expect(dialog).toContainText("Cardamom Bun");
  await dialog.getByRole("button", { name: "OK" }).press("Enter");

  // The item is no longer on the menu, but still in the order.
  await expect(page.getByRole("link", { name: "Cardamom Bun" })).toBeHidden();
  await page.getByRole("button", { name: "View Cart (2)" }).click();
  await page.getByRole("link", { name: "edit Cardamom Bun" }).click();
  await page.getByRole("button", { name: "Remove From Order" }).click();
  await expect(page.getByText("Removed from cart.")).toBeVisible();
  await page.getByRole("button", { name: "View Cart (1)" }).click();

  await app.change({ now: "2026-03-10T23:45:00" });
  await submit.click();
  await expect(dialog).toHaveText(/^This venue is now closed for mobile ordering/);
  await dialog.getByRole("button", { name: "OK" }).press("Enter");
  await expect(page).toHaveURL(/\/atYourService$/);
  await expect(page.getByLabel(/^Marrivel Café.* Closed For Mobile Ordering$/)).toBeVisible();
});

test("a guest can have items delivered to the suite", async ({ app, page }) => {
  await openAtYourService(app);
  await page.getByRole("link", { name: "Suite services, Day and night" }).click();
  const submit = page.getByRole("button", { name: "Submit Order" });
  await submit.click();
  await expect(page.getByText("You must select at least one")).toBeVisible();
  await page.getByRole("button", { name: "Pick up" }).click();
  await page.getByRole("checkbox", { name: "Laundry" }).check();
  await page.getByRole("button", { name: "Delivery" }).click();
  await submit.click();
  await expect(page.getByText("You must select at least one")).toBeVisible();
  await page.getByRole("checkbox", { name: "Feather pillow" }).check();
  await page.getByRole("combobox", { name: "Feather pillow, Quantity" }).selectOption("2");
  await page.getByRole("checkbox", { name: "Robe" }).check();
  await app.checkAccess();

  await app.answer({ path: "/servicerequest/v1.0.0/order", status: 400, body: {}, times: 1 });
  await submit.click();
  await expect(page.locator("#formerror")).toContainText("could not be submitted");
  await app.answer({ path: "/servicerequest/v1.0.0/order", drop: "answer", times: 1 });
  await submit.click();
  await expect(page.getByText("Your order will be sent to your suite shortly.", { exact: true })).toBeVisible();
  const requests = await app.requests("/servicerequest/v1.0.0/order");
  expect(requests.map(({ body }) => (body as { serviceRequest: string }).serviceRequest)).toEqual(
    Array(2).fill("Delivery:\nFeather pillow: 2, Robe: 1\n\n"),
  );

  await page.getByRole("button", { name: "View My Order" }).click();
  const order = page.getByRole("listitem").filter({ hasText: "In Room Ordering" });
  await waitForOrderStatus(app, order, "2 - Feather pillow");
  await app.pass(15 * 60_000);
  await waitForOrderStatus(app, order, "This order has been delivered.");
});
