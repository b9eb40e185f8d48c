import type { Locator } from "@playwright/test";
import { type App, expect, test } from "./app";

const CREATE = "/order/v1.0.0/companyCode/QMR/create";

/** The page of the guest's orders shows what has come of them by and by. */
const waitForOrderStatus = (app: App, order: Locator, status: string) =>
  expect(async () => {
    await app.pass(60_000);
    await expect(order).toContainText(status, { timeout: 500 });
  }).toPass();

/** On board, in front of what can be ordered. */
async function openAtYourService(app: App, now = "2026-03-10T10:00:00") {
  await app.open({ scenario: "onboard", now });
  await app.signIn();
  await app.page.goto("/atYourService");
}

test("a guest orders a drink to the pool and follows it until it is picked up", async ({ app, page }) => {
  test.slow();
  await openAtYourService(app);
  await page.getByRole("link", { name: "Skerry Bar, Drinks for the pool" }).click();
  await expect(page.getByRole("link", { name: "Iced Tea with Mint" })).toContainText("Complimentary");
  await expect(page.getByRole("heading", { name: "Small and warm" })).toBeHidden();

  // Looked at and left alone, so it isn't ordered.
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

  // The phone ends the app in front of the summary. What the guest adds then is ordered, too.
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

test("an order whose answer is lost is made once, also when the line stays away", async ({ app, page }) => {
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

  // The kitchen has it, only the answer doesn't arrive.
  await app.answer({ path: "/create", drop: "answer", times: 1 });
  await order("Overnight Oats");
  await expect(confirmed).toBeVisible();

  // Neither does the answer to what has become of it. The guest closes the app and tries again later.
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

test("what runs out and who closes between basket and order is said, and the guest goes on from there", async ({
  app,
  page,
}) => {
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

  // The menu doesn't have it any more; the order still does.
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

test("a pillow comes to the suite, and one kind of request goes out at a time", async ({ app, page }) => {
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
