import type { Page } from "@playwright/test";
import { expect, test } from "./app";
import { enterCard } from "./card";

const RECORD = "/checkin/v1.0.0/companyCode/QMR/booking/QPC402";

test("a guest can upload a security photo after the first attempt has failed", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await page.goto("/account/securityPhoto");
  const lisenne = page.getByRole("button", { name: /^Lisenne Corvane/ });
  const photo = () => lisenne.locator("..").evaluate((card) => getComputedStyle(card).backgroundImage.slice(0, 15));
  await lisenne.click();
  await expect.poll(photo).toBe("none");
  await app.checkAccess();

  await app.answer({ path: "/photo", method: "POST", status: 500, times: 1 });
  await page.getByRole("button", { name: "Take Photo" }).press("Enter");
  const refusal = page.getByRole("dialog", { name: "Try Again" });
  await expect(refusal).toContainText("Your photo could not be saved.");
  await refusal.getByRole("button", { name: "Close Drawer" }).press("Enter");
  await expect(refusal).toBeHidden();
  expect(await photo()).toBe("none");

  // The guest closes the drawer, opens it again and chooses another photo.
  await lisenne.press("Enter");
  await page.getByRole("button", { name: "Close Drawer" }).press("Enter");
  await lisenne.press("Enter");
  await app.answer({ path: "/photo", method: "POST", hold: true });
  await page.getByRole("button", { name: "Choose Photo" }).press("Enter");
  await expect(page.getByRole("alert")).toContainText("It may take up to 60 seconds");
  await app.release();
  await expect.poll(photo).toBe('url("data:image');

  const [first, second] = await app.phoneCalls("Camera");
  expect(first).toMatchObject({ source: "CAMERA", resultType: "base64", width: 306, height: 480 });
  expect(second).toMatchObject({ source: "PHOTOS" });
  await page.getByRole("button", { name: "view details" }).press("Enter");
  await expect(page.getByRole("heading", { name: "Your photo must be:" })).toBeVisible();
});

test("asks for the password before opening the health questionnaire", async ({ app, page }) => {
  await app.open();
  await app.signIn();
  // The guest's tokens have expired, and the servers return no new ones.
  const expiredAt = "2026-03-09T00:00:00Z";
  await app.answer({ path: "/syncUserData", status: 500 });
  await app.answer({ path: "/authentication", method: "GET", status: 500 });
  await app.pass(2000);
  await app.changeStored("account/user", {
    registeredGuestTokenExpiration: expiredAt,
    myCruiseTokenExpiration: expiredAt,
  });
  await page.goto("/healthQuestionnaire");
  await page.getByRole("button", { name: "Verify" }).click();
  await page.getByRole("textbox", { name: /Enter password/ }).fill("Tide-7gull");
  await page.keyboard.press("Enter");
  await expect(page.getByText("You are now leaving Quillmar Tidewell")).toBeVisible();
  await expect(page.getByRole("textbox")).toHaveCount(0);

  const outside = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Yes" }).press("Enter");
  expect(new URL((await outside).url()).search).toMatch(/^\?booking=QPC402&id=guest-/);
  await expect(page.getByRole("button", { name: /^Log in/i })).toBeVisible();
});

const next = (page: Page, label: string) => page.getByRole("button", { name: `Next: ${label}` });

test("a new travel document replaces the guest's previous document", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await page.goto("/checkin/0/travelDocument");
  await expect(page.getByText("Document Verified")).toBeVisible();

  // The form contains the passport that is on file. The guest confirms its number.
  await page.getByRole("button", { name: "Edit document" }).click();
  await expect(page.getByRole("button", { name: "Verify Passport Card (unavailable)" })).toBeDisabled();
  await page.getByRole("button", { name: "Verify Passport", exact: true }).press("Enter");
  await expect(page.getByLabel("Expiration Date")).toHaveValue("2032-01-28");
  const number = await page.getByRole("textbox", { name: "Document #", exact: true }).inputValue();
  await page.getByLabel("Confirm Document #").focus();
  // When the field loses focus, an error appears and moves the checkbox.
  await page.getByRole("checkbox").check();
  await expect(next(page, "verify flight details")).toBeDisabled();
  await page.getByLabel("Confirm Document #").fill(`${number} `);
  // The guest's input is kept when the app is reloaded.
  await page.getByLabel("Country of Birth").selectOption("Canada");
  await app.pass(2000);
  await page.reload();
  await expect(page.getByLabel("Country of Birth")).toHaveValue("ca");
  await next(page, "verify flight details").click();
  await expect(page).toHaveURL("/checkin/0/flightDetails");

  // The guest first chooses the wrong document and returns to the list. The new document has no number, so the
  // passport's number must be removed.
  await page.goto("/checkin/0/travelDocument/select");
  await page.getByRole("button", { name: "Verify SENTRI Card" }).click();
  await page.getByRole("button", { name: "Go back" }).click();
  await page.getByRole("button", { name: "Verify NEXUS Card" }).click();
  await page.getByLabel("Country of Issue").selectOption("Canada");
  await page.getByLabel("Expiration Date").fill("2029-12-31");
  await page.getByLabel("Country of Birth").selectOption("Canada");
  await page.getByRole("button", { name: "Visa Requirement" }).click();
  await expect(page.getByText("It is your responsibility to obtain all travel documents")).toBeVisible();
  await page.getByRole("button", { name: "Close Drawer" }).press("Enter");
  await page.getByRole("checkbox").check();
  await app.checkAccess();
  await next(page, "Flight Details").click();
  await expect(page).toHaveURL("/checkin/0/flightDetails");
  await page.goto("/checkin/0/travelDocument");
  for (const fact of ["Nexus", "Canada", "Dec 31, 2029", "Not Verified"]) {
    await expect(page.getByText(fact, { exact: true })).toBeVisible();
  }
  const saves = (await app.requests(RECORD)).filter(({ method }) => method === "PUT");
  const getSavedDocuments = ({ body }: (typeof saves)[number]) =>
    (body as { checkinGuests: { immigrationDocInfos?: object[] }[] }).checkinGuests.map(
      ({ immigrationDocInfos }) => immigrationDocInfos,
    );
  expect(saves.map(getSavedDocuments)).toEqual([
    [[expect.objectContaining({ documentNumber: number, expirationDate: "2032-01-28T00:00:00.000Z" })], ...Array(3)],
    [[expect.not.objectContaining({ documentNumber: number })], ...Array(3)],
  ]);

  // A 15-year-old guest can choose from fewer documents, even on the older page.
  await page.goto("/checkin/2/travelDocumentMenu");
  await expect(page.getByRole("main").getByRole("button")).toHaveText(["Passport", "Birth Certificate"]);
  await page.getByRole("button", { name: "Birth Certificate" }).click();
  await page.getByRole("checkbox").check();
  await next(page, "Flight Details").click();
  await expect(page).toHaveURL("/checkin/2/flightDetails");
});

test("a guest can choose a payment method for the onboard account", async ({ app, page }) => {
  test.slow();
  await app.open();
  await app.signIn();
  const openStep = async (guest: number) => {
    await page.goto(`/checkin/${guest}/paymentMethod`);
    await expect(page.getByText("Step 6 of 6")).toBeVisible();
  };
  const save = page.getByRole("button", { name: "Save And Continue" });

  // Initially, this guest's purchases are charged to another guest's card.
  await openStep(2);
  await expect(page.getByText("Already covered by Lisenne Corvane with VISA ending in 4417.")).toBeVisible();
  await page.getByRole("link", { name: "Delete" }).click();
  await page.getByRole("button", { name: "Cash/Pre-paid Card" }).click();
  await expect(page.getByText("please bring $420.00")).toBeVisible();
  await page.getByRole("button", { name: "Info Icon" }).click();
  await expect(page.getByRole("heading", { name: "Onboard Accounts" })).toBeVisible();
  await app.checkAccess();
  await page.getByRole("link", { name: "Back to Payment Method" }).click();
  await expect(page).toHaveURL("/checkin/2/paymentMethod");
  await page.getByRole("button", { name: "Cash/Pre-paid Card" }).click();
  // A second click while the request is running must not create a second payer.
  await app.answer({ path: "/payer", hold: true });
  await save.dblclick();
  await expect(page.getByText("loading").first()).toBeAttached();
  await app.release();
  await expect(page).toHaveURL("/checkin/overview");

  await openStep(2);
  await expect(page.getByText("Paying Cash")).toBeVisible();
  await page.getByRole("link", { name: "Undo" }).click();
  await page.getByRole("button", { name: "Credit Card" }).click();
  // The name on the card is kept when the guest goes back.
  await page.getByLabel("Name on card").fill("Tamrin Corvane");
  await page.getByRole("button", { name: /^back$/ }).click();
  await openStep(2);
  await page.getByRole("button", { name: "Credit Card" }).click();
  await expect(page.getByLabel("Name on card")).toHaveValue("Tamrin Corvane");
  await expect(page.getByText("Time Left")).toBeVisible();
  await expect(save).toBeDisabled();
  await enterCard(page);
  await save.click();
  await expect(page.getByLabel("Address Line 1")).toBeFocused();
  await page.getByRole("button", { name: "Copy from Home Address" }).click();
  await app.checkAccess();
  // The guest doesn't have to start again if the time runs out while the card is being saved.
  await app.pass((14 * 60 + 20) * 1000);
  await page.getByRole("alertdialog").getByRole("button", { name: "Ok" }).click();
  await app.answer({ path: "/payer", hold: true });
  await save.click();
  await app.pass(45_000);
  await expect(page.getByRole("alertdialog")).toHaveCount(0);
  await app.release();
  await expect(page).toHaveURL("/checkin/overview");

  await openStep(3);
  await page.getByRole("link", { name: "Delete" }).click();
  await page.getByLabel("Copy payment method from").selectOption("Tamrin Corvane");
  await expect(page).toHaveURL("/checkin/overview");
  await openStep(3);
  await expect(page.getByText("Already covered by Tamrin Corvane with MASTERCARD ending in 0008.")).toBeVisible();

  const payers = (await app.requests(RECORD)).filter(
    ({ method, path }) => method === "POST" && path.endsWith("/payer"),
  );
  expect(payers).toHaveLength(2);
});
