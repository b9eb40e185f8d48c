import { expect, test } from "./app";
import { dispatchAction } from "./dispatchAction";

test("replaces stored bookings with the server's current bookings", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios" });
  await app.signIn();
  await app.pass(5000);
  const moved = {
    bookingNumber: "QPZ999",
    shipCode: "QP",
    shipName: "Quillmar Pellaven",
    sailDate: "20260501",
    disembarkationDate: "20260508",
  };
  await app.answer({ path: "/syncUserData", patch: { details: { bookings: [moved] } } });
  await app.emit("App", "appUrlOpen", { url: "https://app.example/#/account/bookings" });
  await expect(page.getByText("Booking number QPZ999")).toBeVisible();
});

test("hides the account until the guest has re-entered their password", async ({ app, page }) => {
  await app.open({ scenario: "precruise" });
  const expiredToken = { ssoRefreshTokenExpiration: "2026-03-09T00:00:00.000Z" };
  for (const path of ["/authentication", "/syncUserData"]) await app.answer({ path, patch: expiredToken });
  await app.signIn();
  await page.goto("/account/bookings");
  const booking = page.getByText("Booking number QPC402");
  const dialog = page.getByRole("dialog");
  const submit = async (password = "") => {
    await dialog.getByRole("textbox", { name: "Password" }).fill(password);
    await dialog.getByRole("button", { name: "Submit" }).click();
  };
  await expect(page).toHaveTitle(/^My account/);
  await submit("Tide-8gull");
  await expect(dialog.getByTestId("error")).toHaveText(/Invalid user name or password/);
  await expect(booking).toHaveCount(0);
  // Switching to another voyage resets the state. Even so, the account must stay hidden.
  await dispatchAction(page, { type: "voyageChangeReset" });
  await expect(booking).toHaveCount(0);
  await expect(dialog).toBeVisible();
  await app.release();
  await submit(app.guests[0]?.password);
  await expect(page.getByText("Success! We were able to refresh your session.")).toBeVisible();
  await expect(booking).toBeVisible();
});
