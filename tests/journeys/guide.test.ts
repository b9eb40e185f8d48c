import { expect, test } from "./app";

test("opens a scheduled guide once, when it is due", async ({ app, page }) => {
  await app.open({ scenario: "onboard", embarks: "2026-03-10", now: "2026-03-10T20:50:00", phone: "ios" });
  await app.signIn();
  await app.emit("App", "resume");
  const tour = page.getByRole("dialog", { name: "A tour of the app" });
  await app.pass(9 * 60_000);
  await expect(tour).toBeHidden();
  await app.pass(2 * 60_000);
  await tour.getByRole("button", { name: "next" }).click();
  await expect(tour.getByRole("heading", { name: "A table for tonight" })).toBeInViewport();
  await expect(tour.getByRole("heading", { name: "A table for tonight" })).toBeFocused();
  await expect(tour.getByRole("button", { name: "next" })).toBeHidden();
  await tour.getByRole("button", { name: "back" }).click();
  await tour.getByRole("button", { name: "Close" }).click();
  await expect(tour).toBeHidden();
  await app.emit("App", "resume");
  await app.pass(60_000);
  await expect(tour).toBeHidden();
});

test("a deep link opens a guide even without a connection", async ({ app, page }) => {
  await app.open({ scenario: "onboard", network: "offline", phone: "ios" }, "/content/offline/guidedPages/connectWiFi");
  const guide = page.getByRole("dialog", { name: "Connect to WiFi Guided Page" });
  await guide.getByRole("button", { name: "Close" }).click();
  await expect(guide).toBeHidden();
  await expect(page).toHaveURL("/");
});
