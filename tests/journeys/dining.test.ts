import type { Locator } from "@playwright/test";
import { expect, test } from "./app";

/**
 * Clicks the button, and again when the app has opened the next page, but hasn't rendered it yet. On a slow phone, this
 * can be seconds later, so the page's time also moves forward.
 */
const clickAgainBeforeNextPage = (button: Locator) =>
  button.evaluate((element: HTMLElement) => {
    const { store } = window.testHooks as {
      store: { getState(): { router: { location: object } }; subscribe(listener: () => void): () => void };
    };
    const getLocation = () => store.getState().router.location;
    const location = getLocation();
    const { port1, port2 } = new MessageChannel();
    const unsubscribe = store.subscribe(() => {
      if (getLocation() === location) return;
      unsubscribe();
      port2.postMessage("next page");
    });
    element.click();
    return new Promise<void>((resolve) => {
      port1.onmessage = () => {
        const now = performance.now.bind(performance);
        performance.now = () => now() + 5000;
        element.click();
        resolve();
      };
    });
  });

test("a guest can add a table to the cart before the voyage", async ({ app, page }) => {
  await app.open();
  await app.signIn();
  await page.goto("/diningAndDrinks");
  await page.getByRole("link", { name: "Brenvale Grill, Steakhouse, Reservations Available" }).click();
  await expect(page.getByRole("link", { name: "Brenvale Grill Dinner Menu (PDF)" })).toBeVisible();
  await app.checkAccess();
  await page.getByRole("button", { name: "Reserve Now: Brenvale Grill" }).click();

  await page.getByRole("button", { name: "Day 3", exact: true }).click();
  await expect(page.getByText("Day 3, Apr 11 - Ketchikan, Alaska")).toBeVisible();
  await page.getByRole("button", { name: "8:00 PM" }).click();
  await page.getByRole("button", { name: "+" }).click();
  await expect(page.getByText("Price: $98.00")).toBeVisible();

  // A guest who uses a credit doesn't pay for the dinner.
  await page.getByRole("checkbox", { name: "Select any guests who want to use their credit" }).check();
  await expect(page.getByText("Price: $0.00")).toBeVisible();
  await page.getByRole("button", { name: "Adrel Corvane" }).last().click();
  await expect(page.getByText("Price: $49.00")).toBeVisible();
  await app.checkAccess();

  // If the table is no longer available, the form shows an error and keeps the guest's input.
  await app.answer({ path: "/addItems/", status: 409, body: { secondaryStatusCode: "SHOP-4005" }, times: 1 });
  const add = page.getByRole("button", { name: "Add to Cart" });
  await add.click();
  await expect(page.locator("#formerror")).toContainText("space");
  await add.dblclick();
  await expect(page).toHaveURL(/\/diningAndDrinks$/);
  const [, added] = await app.requests("/shopping/v1.0.0/companyCode/QMR/cart/addItems/");
  expect(added?.body).toMatchObject([{ quantity: 2, restaurantCode: "BRENVALE", promos: [{}] }]);
});

test("the phone reminds a guest about a table reserved on board", { tag: ["@VRX", "@LKQ"] }, async ({ app, page }) => {
  await app.open({ scenario: "onboard", flags: "built-in", phone: "ios" });
  await app.signIn();
  await page.goto("/dining/SELVANTO");
  await page.getByRole("button", { name: "Reserve Now: Selvanto" }).click();
  await page.getByRole("combobox").first().selectOption({ index: 2 });
  const time = page.getByRole("combobox").last();
  // At 6:30 PM, there is no table for four.
  await expect(time.getByRole("option")).toHaveText(["5:30 PM", "6:00 PM", "7:30 PM", "8:00 PM", "8:30 PM"]);
  await time.selectOption("7:30 PM");
  await app.checkAccess();
  await app.answer({ method: "POST", path: "/reservation", drop: "answer" });
  await page.getByRole("button", { name: "Confirm Reservation" }).click();
  await app.pass(5000);
  await expect(page.getByRole("heading", { name: "Your booking has been confirmed!" })).toBeVisible();
  await expect.poll(async () => JSON.stringify(await app.phoneCalls("LocalNotifications"))).toContain("Selvanto");
});

test("a family can join a restaurant's waitlist and reserve a table", { tag: "@VRX" }, async ({ app, page }) => {
  test.slow();
  await app.open({ scenario: "onboard" });
  await app.signIn();
  await page.goto("/dining/SELVANTO");
  await expect(page.getByText("You are currently 3rd in line.")).toBeVisible();
  await app.answer({ path: "/waitlistStatus/", patch: { queuePosition: 2, queueRemaining: 20 } });
  await expect(async () => {
    await app.pass(20_000);
    await expect(page.getByText("You are currently 2nd in line.")).toBeVisible({ timeout: 1000 });
  }).toPass();
  await app.release();
  await page.getByRole("button", { name: "View Details" }).click();
  await page.getByRole("button", { name: "Leave waitlist" }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Leave waitlist" }).click();
  await page.getByRole("button", { name: "Go to Dining page" }).click();

  await page.getByRole("button", { name: "Join waitlist" }).click();
  const join = page.getByRole("button", { name: "Add to waitlist" });
  await expect(join).toBeDisabled();
  await page.getByRole("checkbox", { name: "Orvan Tessaly" }).check();
  const friend = { userID: "70018602", firstName: "Sella", lastName: "Vandrel", cabin: "6051" };
  await app.answer({ path: "/cabin/6051/user/Vandrel", body: [friend] });
  await page.getByRole("button", { name: "Add guests from another room" }).click();
  await page.getByLabel("Room Number").fill("6051");
  await page.getByLabel("Last Name").fill("Vandrel");
  await page.getByLabel("Last Name").press("Enter");
  await expect(page.getByRole("checkbox", { name: "Sella Vandrel" })).toBeVisible();
  // On a small screen, the list of tables only fits above the button.
  await page.setViewportSize({ width: 375, height: 553 });
  await page.getByRole("button", { name: /^Table preference/ }).click();
  await page.getByRole("option", { name: /^Shared/ }).click();
  await app.checkAccess();
  await join.click();
  await expect(page.getByRole("dialog").getByText("You are currently 4th in line.")).toBeVisible();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();

  await page.getByRole("button", { name: "Reserve Now: Selvanto" }).click();
  // There is no table for four at 6:00 PM, and the family already has another reservation that evening.
  await expect(page.getByRole("button", { name: "6:30 PM" })).toBeVisible();
  await expect(page.getByRole("button", { name: "6:00 PM" })).toBeHidden();
  const confirm = page.getByRole("button", { name: "Confirm Reservation" });
  await confirm.click();
  await expect(page.locator("#formerror")).toHaveText("One of the guests has a table that evening");
  await page.getByRole("button", { name: "Day 5", exact: true }).click();
  await confirm.click();
  await expect(page.getByRole("heading", { name: "Your booking has been confirmed!" })).toBeVisible();
  await expect(page.getByText("Thursday, March 12, 2026")).toBeVisible();
  await expect(page.getByRole("listitem").filter({ hasText: "Tessaly" })).toHaveCount(4);
});

test("reserves a table once when a guest with a slow phone clicks again", { tag: "@VRX" }, async ({ app, page }) => {
  await app.open({ scenario: "onboard" });
  await app.signIn();
  await page.goto("/dining/SELVANTO/reserve");
  await page.getByRole("button", { name: "Day 5", exact: true }).click();
  await clickAgainBeforeNextPage(page.getByRole("button", { name: "Confirm Reservation" }));
  await expect(page.getByRole("heading", { name: "Your booking has been confirmed!" })).toBeVisible();
  expect(await app.requests("/dining/v2.0.0/reservation")).toHaveLength(1);
});
