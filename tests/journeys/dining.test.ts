import { expect, test } from "./app";
import { setAvailableTables } from "./setAvailableTables";

test("before the voyage a guest finds a restaurant, looks at it and puts a table into the cart", async ({
  app,
  page,
}) => {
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

  // A credit pays for one of the two.
  await page.getByRole("checkbox", { name: "Select any guests who want to use their credit" }).check();
  await expect(page.getByText("Price: $0.00")).toBeVisible();
  await page.getByRole("button", { name: "Adrel Corvane" }).last().click();
  await expect(page.getByText("Price: $49.00")).toBeVisible();
  await app.checkAccess();

  // Sold out meanwhile: the form says so, and stays as it is.
  await app.answer({ path: "/addItems/", status: 409, body: { secondaryStatusCode: "SHOP-4005" }, times: 1 });
  const add = page.getByRole("button", { name: "Add to Cart" });
  await add.click();
  await expect(page.locator("#formerror")).toContainText("space");
  await add.dblclick();
  await app.pass(5000);
  await expect(page).toHaveURL(/\/diningAndDrinks$/);
  const [, added] = await app.requests("/shopping/v1.0.0/companyCode/QMR/cart/addItems/");
  expect(added?.body).toMatchObject([{ quantity: 2, restaurantCode: "BRENVALE", promos: [{}] }]);
});

test("on board a family follows its place in the line, leaves it, waits anew and reserves for another day", async ({
  app,
  page,
}) => {
  test.slow();
  await app.open({ scenario: "onboard", flags: { X_DINING: true } });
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

  await setAvailableTables(page, "2026-03-10", "2026-03-12");
  await page.getByRole("button", { name: "Join waitlist" }).click();
  const join = page.getByRole("button", { name: "Add to waitlist" });
  await expect(join).toBeDisabled();
  await page.getByRole("checkbox", { name: "Orvan Tessaly" }).check();
  await page.getByRole("button", { name: "Add guests from another room" }).click();
  await page.getByLabel("Room Number").fill("7044");
  await page.getByLabel("Last Name").fill("Tessaly");
  await page.getByLabel("Last Name").press("Enter");
  await expect(page.getByRole("checkbox", { name: "Wenna Tessaly" })).toHaveCount(2);
  // On a low screen the list of tables has no room but over the button.
  await page.setViewportSize({ width: 375, height: 553 });
  await page.getByRole("button", { name: /^Table preference/ }).click();
  await page.getByRole("option", { name: /^Shared/ }).click();
  await app.checkAccess();
  // Choosing takes a guest longer than a journey: the line is asked every 5 s at most.
  await app.pass(6000);
  await join.click();
  await expect(page.getByRole("dialog").getByText("You are currently 4th in line.")).toBeVisible();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();

  await page.getByRole("button", { name: "Reserve Now: Selvanto" }).click();
  // Four find no table at half past seven, and have one elsewhere that evening.
  await expect(page.getByRole("button", { name: "7:30 PM" })).toBeHidden();
  const confirm = page.getByRole("button", { name: "Confirm Reservation" });
  await confirm.click();
  await expect(page.locator("#formerror")).toHaveText("You already have a dinner reservation this evening.");
  await page.getByRole("button", { name: "Day 5", exact: true }).click();
  await app.answer({ method: "POST", path: "/reservation", drop: "answer" });
  await confirm.click();
  await app.pass(5000);
  await expect(page.getByRole("heading", { name: "Your booking has been confirmed!" })).toBeVisible();
  await expect(page.getByText("Thursday, March 12, 2026")).toBeVisible();
  await expect(page.getByRole("listitem").filter({ hasText: "Tessaly" })).toHaveCount(4);
});
