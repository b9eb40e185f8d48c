import { expect, test } from "./app";

test("a guest who signs out on a weak line is gone from the phone before the server answers", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "android" });
  await app.signIn();
  await app.pass(5000);
  await app.answer({ path: "/authentication", method: "DELETE", hold: true });
  // What else hears of the sign-out answers sooner.
  const answered = page.waitForResponse(/disableDevice/);
  await page.getByRole("button", { name: "More" }).click();
  await page.getByRole("link", { name: "Log out" }).click();
  await (await answered).finished();
  await app.pass(1000);
  // As when the phone is put away; it may end the app then.
  await page.evaluate(() => dispatchEvent(new Event("pagehide")));
  expect(await page.evaluate(() => localStorage.getItem("root/account/user") ?? "")).not.toContain('"token"');
  // Nor does Back show the guest's pages meanwhile.
  await page.goBack();
  await expect(page.getByRole("dialog", { name: "Log out" })).toBeAttached();
  await app.release();
  await expect(page).toHaveURL("/landing");
});
