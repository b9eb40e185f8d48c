import { expect, test } from "./app";

test("removes the guest's data before the server has responded to the sign-out", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "android" });
  await app.signIn();
  await app.pass(5000);
  await app.answer({ path: "/authentication", method: "DELETE", hold: true });
  // The app also notifies the marketing service of the sign-out. Its response arrives first.
  const marketingResponse = page.waitForResponse(/disableDevice/);
  await page.getByRole("button", { name: "More" }).click();
  await page.getByRole("link", { name: "Log out" }).click();
  await (await marketingResponse).finished();
  await app.pass(1000);
  // The OS moves the app to the background, where it may be killed.
  await page.evaluate(() => dispatchEvent(new Event("pagehide")));
  expect(await page.evaluate(() => localStorage.getItem("root/account/user") ?? "")).not.toContain('"token"');
  // While the sign-out request is pending, the Back button must not show the guest's pages.
  await page.goBack();
  await expect(page.getByRole("dialog", { name: "Log out" })).toBeAttached();
  await app.release();
  await expect(page).toHaveURL("/landing");
});
