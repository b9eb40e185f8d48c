import { App, expect, test } from "./app";

const RECORD = "/checkin/v1.0.0/companyCode/QMR/booking/QPC402";

test("a guest checks the family in, with interruptions, and gets the last boarding pass", async ({
  app,
  page,
  browser,
}) => {
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const field = (name: string) => page.getByRole("textbox", { name });
  await app.open();
  await app.signIn();
  await button("Getting ready").click();
  await button("Papers").click();
  await button("Start check-in").click();
  await expect(page.getByText("There are 4 guests in your booking.")).toBeVisible();
  await app.checkAccess();
  await button("Continue").click();

  // What is missing, and where.
  await expect(page.getByRole("alert").filter({ hasText: "incomplete" })).toBeVisible();
  await button("Check-in for Odessa Corvane").click();
  const odessa = page.getByRole("listitem").filter({ has: page.getByRole("heading", { name: "Odessa Corvane" }) });
  await expect(odessa.getByRole("link", { name: "Payment Method, complete" })).toBeVisible();
  await app.checkAccess();
  await odessa.getByRole("link", { name: "Guest Information, incomplete" }).click();

  // A reload in the middle of the step loses nothing.
  await page.getByRole("checkbox", { name: "No middle name" }).check();
  await field("Email Address").fill("odessa@example.com");
  await page.reload();
  await expect(field("Email Address")).toHaveValue("odessa@example.com");
  await app.checkAccess();

  // Meanwhile another phone of the family saves. This one's older record is refused, and goes out renewed.
  const context = await browser.newContext();
  const other = new App(await context.newPage());
  await other.join(app);
  await other.signIn();
  await other.page.goto("/checkin/1/guestInformation");
  await other.page.getByRole("textbox", { name: "Address Line 2" }).fill("Attic");
  await other.page.getByRole("button", { name: "Next: Verify Travel Document" }).click();
  await expect(other.page).toHaveURL(/\/checkin\/1\/travelDocument/);
  await context.close();

  await button("Next: Verify Travel Document").click();
  await page.getByRole("alertdialog", { name: "We're sorry" }).getByRole("button", { name: "Close" }).press("Enter");
  await expect(field("Email Address")).toHaveValue("odessa@example.com");
  await button("Next: Verify Travel Document").press("Enter");
  await expect(page.getByText("Travel document found on file.")).toBeVisible();

  // She flies with the others there, and stays ashore for a while after.
  await button("Next: Verify Flight Details").press("Enter");
  await page.getByRole("checkbox", { name: "Not taking a flight to get to the cruise" }).uncheck();
  await expect(button("Next: Emergency Contact")).toBeDisabled();
  await page.getByLabel("Copy flight details from another guest").selectOption("Lisenne Corvane");
  await expect(field("Flight Number")).toHaveValue("2071");
  await app.checkAccess();
  await button("Next: Emergency Contact").press("Enter");

  await field("Full Name of Emergency Contact").fill("Ilse Marrowby");
  await field("Phone Number").fill("503 555 0188");
  await button("Next: Payment Method").press("Enter");
  await expect(page.getByText(/Already covered by Lisenne Corvane/)).toBeVisible();

  // All that is left is the contract, which nobody can accept yet.
  await button(/^back$/).press("Enter");
  await button("Check-in for Odessa Corvane").click();
  await expect(odessa.getByRole("link", { name: /, incomplete$/ })).toHaveText("cruise contract");
  await button(/^Close$/).click();
  await button("Yes, exit").press("Enter");
  await expect(page).toHaveURL("/");
  await page.goto("/account/boardingPass");
  await expect(page.getByText("Odessa Corvane")).toBeVisible();

  // The other phone's change has outlived all of these saves.
  const saves = (await app.requests(RECORD)).filter(({ method }) => method === "PUT");
  expect(saves.at(-1)?.body).toMatchObject({ checkinGuests: [{}, { addresses: [{ street2: "Attic" }] }, {}, {}] });
});
