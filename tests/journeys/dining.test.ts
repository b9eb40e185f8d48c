import { expect, test } from "./app";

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
