import { type App, expect, test } from "./app";

const MINUTE_MS = 60_000;

test("before the voyage, the home page shows what to prepare and how to get to the ship", async ({ app, page }) => {
  await app.open({ phone: "ios" });
  await app.signIn();
  await expect(page.getByRole("heading", { name: "7-Day Pellaven Passage" })).toBeVisible();
  await expect(page.getByText("29 Days")).toBeVisible();
  await expect(page.getByText("Checked In. View or update info")).toBeVisible();
  expect(await app.requests("/shipinfo/shipItinerary/companyCode/QMR/bookingNumber/QPC402")).not.toHaveLength(0);

  await page.getByRole("button", { name: "Open directions" }).click();
  const sheet = page.getByRole("dialog", { name: "Get Directions" });
  await sheet.getByRole("button", { name: "Copy Address" }).click();
  await expect(sheet).toBeHidden();
  expect(await app.phoneCalls("Clipboard")).toEqual([{ string: "SEATTLE, WA NORTH HARBOR TERMINAL, PIER 9" }]);

  await page.getByRole("button", { name: "Getting ready" }).click();
  const guide = page.getByRole("dialog", { name: "Cruise Information" });
  await guide.getByRole("button", { name: "Papers" }).click();
  await expect(guide.getByText("The line on the pier takes forty.")).toBeVisible();
});

test("on board, the home page shows the current day and port even offline", async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: "reduce" });
  await app.open({ scenario: "onboard", now: "2026-03-10T13:58:00", embarks: "2026-03-06" });
  await app.answer({ path: "/schedule", hold: true });
  await app.signIn();
  await expect(page.getByRole("heading", { name: "Day 5 - Sitka, Alaska" })).toBeVisible();
  await expect(page.getByText("You have no activities planned")).toBeHidden();
  await app.release();
  await expect(page.getByText("1:30 PM")).toBeVisible();
  await page.getByRole("button", { name: "View port info" }).click();
  await expect(page.getByRole("dialog", { name: "Sitka, Alaska" })).toContainText("an ocean full of otters");
  // After a restart, the app shows the home page and not the dialog.
  await page.reload();
  await expect(page.getByRole("heading", { name: "Day 5 - Sitka, Alaska" })).toBeVisible();
  await expect(page.getByRole("dialog")).toBeHidden();
  // With reduced motion, the offers only move after a click on the play button.
  await expect(page.getByRole("button", { name: "play" })).toBeVisible();

  await app.pass(2 * MINUTE_MS);
  await expect(page.getByRole("heading", { name: "Day 5 - Scenic Cruising" })).toBeVisible();

  await app.change({ network: "offline" });
  await page.reload();
  await expect(page.getByRole("heading", { name: "Day 5 - Scenic Cruising" })).toBeVisible();
  await expect(page.getByRole("heading", { name: "Tonight on board" })).toBeVisible();
});

test("shows the muster station when a guest opens the app on board for the first time", async ({ app, page }) => {
  await app.open({ scenario: "onboard", embarks: "2026-03-10" });
  await app.signIn();
  await expect(page.getByText("Muster Station")).toBeVisible();
  await expect(page.getByText("To be assigned")).toBeHidden();
});

test.describe("classic home page", { tag: "@all" }, () => {
  const openAndSignIn = async (app: App, now: string) => {
    await app.open({ flags: "built-in", now, embarks: "2026-03-12" }, "/login");
    await app.page.getByRole("textbox", { name: "Email Address" }).fill(app.guests[0]?.login ?? "");
    await app.page.getByRole("textbox", { name: "Password" }).fill(app.guests[0]?.password ?? "");
    await app.page.getByRole("button", { name: "Log in", exact: true }).click();
  };

  test("counts down to the beginning of the sail date in the phone's time zone", async ({ app, page }) => {
    await openAndSignIn(app, "2026-03-10T15:50:00");
    await expect(page.getByText("Your journey starts in 0 days 11 hours")).toBeVisible();
    await page.getByRole("link", { name: "View My Itinerary" }).click();
    await expect(page).toHaveURL("/itinerary");
  });

  test("shows how to join the ship's Wi-Fi on the first evening", async ({ app, page }) => {
    await openAndSignIn(app, "2026-03-12T15:58:00");
    await expect(page.getByRole("heading", { name: "Right to it" })).toBeVisible();
    const guide = page.getByRole("heading", { name: "Welcome aboard" });
    await expect(guide).toBeHidden();
    await app.pass(2 * MINUTE_MS);
    await expect(guide).toBeVisible();
  });
});
