import { expect, test } from "./app";

test("a guest can book another spa time if the selected time has just been taken", async ({ app, page }) => {
  await app.open();
  await app.signIn();
  await page.goto("/spa/massagetherapies");
  await expect(page.getByText("Price: From $127.00")).toBeVisible();
  await page.getByRole("link", { name: "Book Now: Sea Legs Massage" }).click();
  const add = page.getByRole("button", { name: "Add to Cart" });
  await add.click();
  await expect(page.getByText("Please select a time for your appointment")).toBeFocused();
  await page.getByRole("button", { name: "Select cruise day 2, " }).click();
  await page.getByRole("button", { name: "1:15 pm" }).click();
  await expect(page.getByText("overlapping schedules")).toBeVisible();
  await expect(add).toBeDisabled();
  await app.checkAccess();

  await page.getByRole("button", { name: "11:00 am" }).click();
  await add.click();
  await expect(page.getByText("There is not enough space on this item for all guests.")).toBeFocused();
  await page.getByRole("button", { name: "Adrel Corvane" }).click();
  await page.getByRole("button", { name: "12:30 pm" }).click();
  await expect(page.getByText("$127.00").last()).toBeVisible();
  await add.click();
  await expect(page.getByRole("dialog")).toContainText("Sea Legs Massage");
  await expect(page).toHaveURL(/\/spa$/);
  const [addition] = (await app.requests("/shopping/")).filter(
    ({ path, status }) => path.includes("/addItems/") && status === 200,
  );
  expect(addition?.body).toMatchObject([{ type: "SPA", treatmentId: "8102", serviceDate: "2026-04-10T12:30" }]);
});

test("keeps the selected spa time after a reload", async ({ app, page }) => {
  await app.open({ flags: { PROMOTIONS: false }, phone: "ios" });
  await app.signIn();
  await page.goto("/spa/massagetherapies/8101/book");
  await page.getByRole("button", { name: "Adrel Corvane" }).click();
  await page.getByRole("button", { name: "Select cruise day 3, " }).click();
  // When the app is resumed, it loads the treatments again. For a moment, it only has the content service's treatments,
  // which can't be booked.
  await page.clock.fastForward(130_000);
  await page.evaluate(() => document.dispatchEvent(new Event("resume")));
  await expect.poll(async () => (await app.requests("/spa/v1.0.0/treatments")).length).toBeGreaterThan(1);
  await page
    .getByRole("button", { name: /Best Price/ })
    .first()
    .click();
  await app.pass(1000);
  await page.reload();
  // The page still shows the guest's selection.
  const expectChoice = async () => {
    await expect(page.getByText(/^Day 3, /)).toBeVisible();
    await expect(page.getByRole("button", { name: "Adrel Corvane", pressed: true })).toBeVisible();
    await expect(page.getByRole("button", { name: /Best Price/, pressed: true })).toBeVisible();
  };
  await expectChoice();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  await expect(page.getByRole("heading", { name: "Warm Stone Massage" })).toBeVisible();
  await page.reload();
  await expect(page.getByText("$169.00").first()).toBeVisible();
  await page.goBack();
  await expectChoice();
});

test("on board, guests can see spa treatments but not book them in the app", async ({ app, page }) => {
  await app.open({ scenario: "onboard", flags: { OSW_SPA_UI: false } });
  await app.signIn();
  await page.goto("/spa");
  await page.getByRole("link", { name: "Spa & Wellness by Zenhara" }).click();
  await expect(page.getByText("Price: See details")).toBeVisible();
  await app.checkAccess();
  await page.getByRole("link", { name: "Details: Breath and Balance" }).click();
  await page.getByRole("tab", { name: "Overview" }).focus();
  await page.keyboard.press("ArrowRight");
  await expect(page.getByText("call the spa at 7900")).toBeVisible();
  await expect(page.getByRole("link", { name: /^Book Now/ })).toBeHidden();
  await app.checkAccess();
  await page.goto("/spa/zenhara/services/menu");
  await expect(page.getByRole("img", { name: "Spa & Wellness by Zenhara" })).toBeVisible();
});
