import { type App, expect, test } from "./app";

const getLastCopied = async (app: App) => (await app.phoneCalls("Clipboard")).at(-1) as { string: string };

test("testers can copy the app's state, but not the secrets in it", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  const { token } = await page.evaluate(() => JSON.parse(localStorage.getItem("root/account/user") ?? "{}"));
  const version = page.getByText("1.0.0 (1)");
  // The app ignores taps until it has started, so try again.
  const openWidget = async () => {
    await expect(async () => {
      for (let tap = 0; tap < 5; tap++) await version.click();
      await page.getByRole("button", { name: "Toggle Debug Widget" }).click({ timeout: 1000 });
    }).toPass();
    await page.getByRole("button", { name: "DEBUG", exact: true }).click();
  };
  await page.getByRole("button", { name: "More" }).click();
  await page.getByRole("button", { name: "About", exact: true }).click();
  await openWidget();
  await app.checkAccess();
  page.on("dialog", (dialog) => dialog.accept());

  const copy = page.getByRole("button", { name: "Copy to Clipboard" });
  await copy.first().click();
  await expect.poll(() => getLastCopied(app)).toMatchObject({ string: expect.stringContaining("* *Network*: SHIP\n") });
  await copy.last().click();
  await expect.poll(() => getLastCopied(app)).toMatchObject({ string: expect.stringContaining('"token":"***"') });
  const { string: state } = await getLastCopied(app);
  expect(token).toBeTruthy();
  expect(state).not.toContain(token);
  expect(state).not.toMatch(/onBoardCC/);

  await page.getByRole("button", { name: "Logout Remember Me" }).click();
  await expect(page.getByRole("textbox", { name: "Email Address" })).toHaveValue(app.guests[0]?.login ?? "");
  await expect(page.getByRole("button", { name: "DEBUG", exact: true })).toBeHidden();

  await page.goto("/info-about");
  await openWidget();
  await page.getByRole("button", { name: "Reset App" }).click();
  await expect(page.getByRole("button", { name: "Reset App" })).toBeHidden();
  await expect(version).toBeVisible();

  // In this build, the app doesn't even load the script of the testers' page.
  await page.goto("/testhooks");
  await expect(page).not.toHaveURL(/testhooks/);
  const scripts = await page.evaluate(() => performance.getEntriesByType("resource").map(({ name }) => name));
  expect(scripts.filter((name) => /TestHooksPage/.test(name))).toEqual([]);
});

test("testers can simulate networks, times, feature flags and notifications", async ({ app, page }) => {
  await page.addInitScript(() => Object.assign(window, { config: { ENABLE_TEST_HOOKS: true } }));
  await app.open(
    { scenario: "onboard", phone: "android", flags: { MEDALLIA_SHOREX_SURVEY: true } },
    "/testhooks?panel=network",
  );
  page.on("dialog", (dialog) => dialog.accept());
  const toggle = (name: string) => page.getByRole("switch", { name }).click();
  const panel = (name: string) => page.getByRole("button", { name, exact: true });

  const network = page.locator("#network-content div", { hasText: /^Network: / }).last();
  await expect(network).toHaveText(/SHIP/);
  await toggle("Offline");
  await expect(network).toHaveText(/OFFLINE/);
  await expect(page.getByRole("switch", { name: "Cloud network" })).toBeDisabled();
  await toggle("Offline");
  await expect(network).toHaveText(/SHIP/);

  await panel("Device").click();
  await page.getByLabel("Ship time").fill("2026-03-12T09:00:00");
  await page.getByRole("button", { name: "Set static ship time" }).click();
  await expect(page.getByText("Server Time: March 12, 2026 at 9:00 AM")).toBeVisible();
  // The app requests the server's time at most once every 5 seconds.
  await app.pass(5000);
  await page.getByRole("button", { name: "Restore Server Time" }).click();
  await expect(page.getByText(/Server Time: March 10, 2026/)).toBeVisible();
  await page.getByRole("slider", { name: "Screen Brightness" }).fill("2.5");
  await expect.poll(() => app.phoneCalls("ScreenBrightness")).toContainEqual({ brightness: 0.25 });
  await panel("Device").click();
  await expect
    .poll(async () => (await app.phoneCalls("ScreenBrightness")).slice(-2))
    .toContainEqual({ brightness: -1 });

  await panel("Feature Flags").click();
  await toggle("FCM_PUSH_NOTIFICATION");
  await expect(panel("Firebase Cloud Messaging (FCM)")).toBeHidden();
  await page.getByRole("button", { name: "Reset Flags" }).click();
  await panel("Firebase Cloud Messaging (FCM)").click();
  await expect(page.getByText("simulated-push-token")).toBeVisible();
  await page.getByLabel("New topic").fill("news");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("button", { name: "NEWS" })).toBeVisible();

  await panel("Medallia").click();
  await expect(page.getByText("Medallia initialized? yes")).toBeVisible();
  await page.getByRole("button", { name: "Show Medallia Form" }).click();
  await page.getByRole("form", { name: "Survey" }).getByRole("button", { name: "Send" }).click();

  await panel("Notifications").click();
  await page.getByRole("button", { name: "Schedule Notification" }).click();
  await page.getByLabel("Title").fill("Low tide");
  await page.getByLabel("Destination").fill("/info-about");
  await page.getByRole("button", { name: "Schedule", exact: true }).click();
  await expect(page.getByText(/^Test Notification \d+ scheduled$/)).toBeVisible();
  await app.pass(60_000);
  await page.getByRole("button", { name: "Low tide" }).click();
  await page.getByRole("link", { name: "Go To Test Hooks" }).click();

  await panel("Debug Logger").click();
  await page.getByRole("checkbox", { name: "app:epic" }).check();
  await page.getByRole("button", { name: "Apply & Reload" }).click();
  await expect.poll(() => page.evaluate(() => localStorage.getItem("debug"))).toBe("app:epic");
  await expect(page.getByRole("checkbox", { name: "app:epic" })).toBeChecked();

  await app.change({ network: "cloud" });
  await panel("Network").click();
  await page.getByRole("button", { name: "Precruise" }).click();
  await expect(page.getByText("UNAUTHENTICATED", { exact: true })).toBeVisible();
  await expect(network).toHaveText(/CLOUD/);
  await panel("Routes").click();
  await page.getByLabel("Route:").fill("/info-about");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("heading", { name: "About the app" })).toBeVisible();
});
