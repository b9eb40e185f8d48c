import { App, expect, test } from "./app";

const RECORD = "/checkin/v1.0.0/companyCode/QMR/booking/QPC402";

// With animations, the section "Papers" would still be expanding when its button is clicked, and the click would miss.
test.use({ contextOptions: { reducedMotion: "reduce" } });

test("a guest can check in the whole family while another device changes the data", async ({ app, page, browser }) => {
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

  // The page shows which sections are incomplete.
  await expect(page.getByRole("alert").filter({ hasText: "incomplete" })).toBeVisible();
  await button("Check-in for Odessa Corvane").click();
  const odessa = page.getByRole("listitem").filter({ has: page.getByRole("heading", { name: "Odessa Corvane" }) });
  await expect(odessa.getByRole("link", { name: "Payment Method, complete" })).toBeVisible();
  await app.checkAccess();
  // Guests can't accept the contract in the app.
  await odessa.getByRole("link", { name: "cruise contract", exact: true }).click();
  await expect(page.getByText("online check-in is not complete for that person")).toBeVisible();
  await button("Next: Guest Information").click();

  // The guest's input is kept after going back, opening another guest's section and reloading the page.
  await page.getByRole("checkbox", { name: "No middle name" }).check();
  await field("Email Address").fill("odessa@example.com");
  await button(/^back$/).click();
  await page.getByRole("link", { name: "Guest Information, complete" }).first().click();
  await expect(field("Email Address")).toHaveValue("lisenne.corvane@example.com");
  await button(/^back$/).click();
  await button("Check-in for Odessa Corvane").click();
  await odessa.getByRole("link", { name: "Continue Check-In" }).click();
  await expect(field("Email Address")).toHaveValue("odessa@example.com");
  await page.reload();
  await expect(field("Email Address")).toHaveValue("odessa@example.com");
  await app.checkAccess();

  // Meanwhile, another device changes the same guest's data, so the server rejects this device's outdated record. The
  // app then loads the new record and adds the input from this device.
  const context = await browser.newContext();
  const other = new App(await context.newPage());
  await other.join(app);
  await other.signIn();
  await other.page.goto("/checkin/3/guestInformation");
  await other.page.getByRole("checkbox", { name: "No middle name" }).check();
  await other.page.getByRole("textbox", { name: "Email Address" }).fill("family@example.com");
  await other.page.getByRole("textbox", { name: "Address Line 2" }).fill("Attic");
  await other.page.getByRole("button", { name: "Next: Verify Travel Document" }).click();
  await expect(other.page).toHaveURL(/\/checkin\/3\/travelDocument/);
  await other.page.getByRole("button", { name: /^back$/ }).click();

  await button("Next: Verify Travel Document").click();
  await page.getByRole("alertdialog", { name: "We're sorry" }).getByRole("button", { name: "Close" }).press("Enter");
  await expect(field("Email Address")).toHaveValue("odessa@example.com");
  await button("Next: Verify Travel Document").press("Enter");
  await expect(page.getByText("Travel document found on file.")).toBeVisible();

  // Odessa takes the same flight to the cruise as Lisenne, but no flight home.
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

  // Odessa's check-in is complete, so the operator has issued her boarding pass.
  await button(/^back$/).press("Enter");
  await button("Check-in for Odessa Corvane").click();
  await expect(odessa.getByRole("link", { name: "cruise contract, complete" })).toBeVisible();
  await expect(odessa.getByRole("link", { name: "View Boarding Pass" })).toBeVisible();

  // Only the passport of Odessa's brother is still missing.
  await button("Check-in for Tamrin Corvane").click();
  const tamrin = page.getByRole("listitem").filter({ has: page.getByRole("heading", { name: "Tamrin Corvane" }) });
  await tamrin.getByRole("link", { name: "Continue Check-In" }).click();
  await page.getByRole("button", { name: "Verify Passport", exact: true }).click();
  await page.getByLabel("Country of Issue").selectOption("United States");
  await field("Document #").first().fill("510077203");
  await field("Confirm Document #").fill("510077203");
  await page.getByLabel("Issue Date").fill("2024-05-01");
  await page.getByLabel("Expiration Date").fill("2034-05-01");
  await page.getByLabel("Country of Birth").selectOption("United States");
  await page.getByRole("checkbox", { name: /acknowledge/ }).check();
  await button("Next: Verify Flight Details").click();
  await expect(page).toHaveURL(/flightDetails/);
  await button(/^back$/).click();
  await expect(page.getByText("Online Check-in is complete for all guests!")).toBeVisible();
  await app.checkAccess();
  // The other device shows the old list until its app is resumed.
  await expect(other.page.getByText("Online Check-in is incomplete.")).toBeVisible();
  await other.pass(6000);
  await other.page.evaluate(() => document.dispatchEvent(new Event("resume")));
  await expect(other.page.getByText("Online Check-in is complete for all guests!")).toBeVisible();
  await context.close();
  await button("Check-in for Tamrin Corvane").click();
  await tamrin.getByRole("link", { name: "View Boarding Pass" }).click();
  await expect(page.getByText("Tamrin Corvane")).toBeInViewport();

  // The last save still contains the change from the other device.
  const saves = (await app.requests(RECORD)).filter(({ method }) => method === "PUT");
  expect(saves.at(-1)?.body).toMatchObject({
    checkinGuests: [{}, {}, {}, { eref: "odessa@example.com", addresses: [{ street2: "Attic" }] }],
  });
});

test("doesn't report a missing booking when the check-in can't be loaded", async ({ app, page }) => {
  const button = (name: string) => page.getByRole("button", { name });
  await app.open();
  await app.answer({ method: "GET", path: RECORD, status: 500 });
  await app.signIn();
  await button("Getting ready").click();
  await button("Papers").click();
  await button("Start check-in").click();
  await expect(page.getByText("We ran into an issue on our end.")).toBeVisible();

  await app.release();
  const immigrationDocInfos = [{ documentType: "P", documentNumber: null, issueCountryCode: "US" }];
  const given = { middleName: "NMN", eref: "a@example.com", immigrationDocInfos, transportations: [{}] };
  const patch = {
    checkin: { checkinGuests: { 1: given, 2: given, 3: given }, emergencyContacts: { 3: { sequenceNumber: 4 } } },
  };
  await app.answer({ method: "GET", path: RECORD, patch });
  await app.answer({ path: "/boardingPass/", body: [] });
  await button("Try again").click();
  await button("Continue").click();
  await expect(page.getByText("To retrieve boarding passes for your booking party")).toBeVisible();
  await expect(page.getByRole("link", { name: /, incomplete$|Continue Check-In|View Boarding Pass/ })).toHaveCount(0);

  // The server doesn't return the passport number, so the guest must enter it again.
  await page.goto("/checkin/1/travelDocument/passport");
  await expect(page.getByRole("textbox", { name: "Document #" }).first()).toHaveValue("");
});

test("doesn't mix an edited emergency contact with one that another device has saved", async ({ app, page }) => {
  const open = async (lastName: string) => {
    const patch = { checkin: { emergencyContacts: { 0: { lastName } } } };
    await app.release();
    await app.answer({ method: "GET", path: RECORD, patch });
    await page.goto("/checkin/0/emergencyContact");
    return page.getByRole("textbox", { name: "Full Name of Emergency Contact" });
  };
  await app.open();
  await app.signIn();
  await expect(await open("Ilse Marrowby")).toHaveValue("Ilse Marrowby");
  const number = page.getByRole("textbox", { name: "Phone Number" });
  await number.fill("5035550199");
  await expect(await open("Cara Wend")).toHaveValue("Ilse Marrowby");
  await expect(number).toHaveValue("5035550199");
});

test("doesn't send the guest's token when the health questionnaire has no URL", async ({ app, page }) => {
  await page.route("**/config", async (route) => {
    const response = await route.fetch();
    const body = `${await response.text()}window.config.HEALTH_QUESTIONNAIRE_URL = "";`;
    await route.fulfill({ response, body });
  });
  await app.open({}, "/login");
  await app.signIn();
  await page.goto("/healthQuestionnaire");
  await expect(page.getByText("This feature is currently unavailable.")).toBeVisible();
});
