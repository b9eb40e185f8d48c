import { expect, test } from "./app";

test("a photo for the gangway: refused, taken again from the library, and seen at once", async ({ app, page }) => {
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

  // The guest thinks better of it, then does it after all: sooner than the servers take a second photo.
  await lisenne.press("Enter");
  await page.getByRole("button", { name: "Close Drawer" }).press("Enter");
  await lisenne.press("Enter");
  await app.answer({ path: "/photo", method: "POST", hold: true });
  await page.getByRole("button", { name: "Choose Photo" }).press("Enter");
  await app.pass(6000);
  await expect(page.getByRole("alert")).toContainText("It may take up to 60 seconds");
  await app.release();
  await expect.poll(photo).toBe('url("data:image');

  const [first, second] = await app.phoneCalls("Camera");
  expect(first).toMatchObject({ source: "CAMERA", resultType: "base64", width: 306, height: 480 });
  expect(second).toMatchObject({ source: "PHOTOS" });
  await page.getByRole("button", { name: "view details" }).press("Enter");
  await expect(page.getByRole("heading", { name: "Your photo must be:" })).toBeVisible();
});

test("the health questionnaire lies outside: after the password, and with the guest signed out", async ({
  app,
  page,
}) => {
  await app.open();
  // The password was given long ago.
  const over = "2026-03-09T00:00:00Z";
  const patch = { registeredGuestTokenExpiration: over, myCruiseTokenExpiration: over };
  await app.answer({ path: "/authentication", patch });
  await app.answer({ path: "/syncUserData", patch });
  await app.signIn();
  await page.goto("/healthQuestionnaire");
  await page.getByRole("button", { name: "Verify" }).click();
  await app.release();
  await page.getByRole("textbox", { name: /Enter password/ }).fill("Tide-7gull");
  await page.keyboard.press("Enter");
  await expect(page.getByText("You are now leaving Quillmar Tidewell")).toBeVisible();
  await expect(page.getByRole("textbox")).toHaveCount(0);

  const outside = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Yes" }).press("Enter");
  expect(new URL((await outside).url()).search).toMatch(/^\?booking=QPC402&id=guest-/);
  await expect(page.getByRole("button", { name: /^Log in/i })).toBeVisible();
});
