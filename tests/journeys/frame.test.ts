import { expect, test } from "./app";

test("the footer has groups of links before the voyage, and a side menu on board", async ({ app, page }) => {
  await app.open({ scenario: "precruise", flags: "built-in" });
  await page.getByText("Skip login").click();
  const footer = page.locator("#app-footer");
  const open = (name: string) => footer.getByRole("button", { name, exact: true }).click();
  await open("Plan");
  await expect(footer.getByRole("button", { name: "Deck Plans" })).toBeVisible();
  await app.checkAccess();
  await open("Account");
  await expect(footer.getByRole("button", { name: "Deck Plans" })).toBeHidden();
  await page.keyboard.press("Escape");
  await expect(footer.getByRole("button", { name: "My Account" })).toBeHidden();
  await expect(footer.getByRole("button", { name: "Account" })).toBeFocused();
  await page.getByRole("link", { name: "Log in" }).click();

  await app.change({ scenario: "onboard", network: "ship" });
  await page.reload();
  await app.signIn();
  const more = footer.getByRole("button", { name: "More" });
  await more.dblclick();
  await expect(more).toHaveAttribute("aria-expanded", "true");
  await page.getByRole("button", { name: "Free Resources" }).click();
  await expect(page.getByRole("button", { name: "News & magazines" })).toBeInViewport();
  await app.checkAccess();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("button", { name: "Free Resources" })).toBeFocused();
  await page.keyboard.press("Escape");
  await expect(more).toBeFocused();
  await expect(footer.getByRole("button", { name: "Home" })).toHaveAttribute("aria-current", "page");
  await more.click();
  await open("Home");
  await expect(more).toHaveAttribute("aria-expanded", "false");
});

test("two quick taps on the header's back arrow don't sign the guest out", async ({ app, page }) => {
  await app.open({ scenario: "precruise", flags: "built-in" });
  await app.signIn();
  await page.goto("/account/bookings");
  const back = await page.getByRole("link", { name: "Go back" }).boundingBox();
  if (!back) throw new Error("The header has no back arrow");
  const tap = () => page.mouse.click(back.x + back.width / 2, back.y + back.height / 2);
  const logOut = page.getByRole("link", { name: "Log out" });
  // Control the clock so that the time between the taps is realistic even if the test runs slowly.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await tap();
  await expect(logOut).toBeVisible();
  // The sign-out link is now where the arrow was.
  await tap();
  await app.pass(600);
  await tap();
  await expect(page).toHaveURL("/");
  await expect(logOut).toBeVisible();
  await page.clock.resume();
  await page.goto("/events");
  await page.getByRole("link", { name: "Back home" }).click();
  await expect(page).toHaveURL("/");
  await page.goto("/spa/massagetherapies/8101/book");
  await page.getByRole("button", { name: "Select cruise day 3, " }).click();
  await page
    .getByRole("button", { name: /Best Price/ })
    .first()
    .click();
  await page.getByRole("button", { name: "Confirm Booking" }).click();
  // The button is still disabled, so the guest can't click it. Hover over it to check that nothing covers it.
  await page.getByRole("button", { name: "Complete Transaction" }).hover();
});

test("a deep link opens its page in the app, or the home page if the path is unknown", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios" });
  await app.signIn();
  const openLink = (url: string) => app.emit("App", "appUrlOpen", { url });
  const more = page.getByRole("button", { name: "More" });
  await more.click();
  await openLink("https://app.example/#/account/bookings");
  await expect(page).toHaveURL("/account/bookings");
  await expect(more).toHaveAttribute("aria-expanded", "false");
  await openLink("https://app.example/#//elsewhere.example/x");
  await expect(page).toHaveURL("/");
  await app.emit("LocalNotifications", "localNotificationActionPerformed", {
    actionId: "tap",
    notification: { id: 7, extra: { destination: "/account/bookings" } },
  });
  await expect(page).toHaveURL("/account/bookings");
  // The URL changes before the new page appears, and the new page closes any open menu. Wait for the page before
  // opening the menu.
  await expect(page.getByText("Past Voyage")).toBeVisible();

  // The phone's Back button closes the open menu first, and then leaves the page.
  await more.click();
  await page.getByRole("button", { name: "Free Resources" }).click();
  await page.goBack();
  await expect(page.getByRole("button", { name: "Free Resources" })).toBeFocused();
  await page.goBack();
  await expect(more).toHaveAttribute("aria-expanded", "false");
  await expect(page).toHaveURL("/account/bookings");
  await page.goBack();
  await expect(page).toHaveURL("/");
  await page.goto("/");
  await more.click();
  await page.goBack();
  await expect(more).toHaveAttribute("aria-expanded", "false");
});

test("a reload doesn't reopen the deep link that launched the app", async ({ app, page }) => {
  const goBack = () => page.evaluate(() => window.phone.goBack());
  await app.open({ scenario: "onboard", phone: "android" });
  await app.signIn();
  const url = "https://app.example/#/crewApp%0D%0Areciation";
  await page.evaluate((launch) => window.phone.answer("App", "getLaunchUrl", { url: launch }), url);
  await page.reload();
  await page.getByRole("button", { name: "Finalize Selection" }).click();
  await expect(page.getByText("we thank you for your appreciation")).toBeVisible();
  await goBack();
  await expect(page).toHaveURL("/inbox");
  await app.emit("App", "appUrlOpen", { url: "https://app.example/#/info-about" });
  await expect(page).toHaveURL("/info-about");
  await goBack();
  await expect(page).toHaveURL("/inbox");
  await app.emit("App", "appUrlOpen", { url: "https://app.example/#/inbox" });
  await page.reload();
  await expect(page.getByRole("button", { name: /Thank the crew/ })).toBeVisible();
});

test("keeps the guest signed in after an app update", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "android" });
  await app.signIn();
  await page.evaluate(() => document.dispatchEvent(new Event("pause")));
  const stored = () => page.evaluate(() => localStorage.getItem("root/account/user") ?? "");
  expect(await stored()).toContain("Lisenne");

  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  await app.change({ network: "offline" });
  await page.reload();
  await expect(page.locator("#app-footer").getByRole("button", { name: "Home" })).toBeVisible();
  await app.change({ network: "cloud" });
  await app.pass(10_000);
  await expect(page.getByRole("heading", { name: /Lisenne/ })).toBeVisible();
  await expect(page.getByText("Places you will wake up in")).toBeVisible();
  await page.evaluate(() => document.dispatchEvent(new Event("pause")));
  expect(await page.evaluate(() => localStorage.getItem("root/app/lastVersion"))).toBe('"2.0.0"');
});

test("still shows the day's plans offline after an app update", async ({ app, page }) => {
  await app.open({ scenario: "onboard", flags: "built-in", phone: "ios" });
  await app.signIn();
  await page.route("/version.txt", (route) => route.fulfill({ json: { versionInfo: { version: "2.0.0" } } }));
  const plan = page.locator("#scroll-container").getByText("Totems and Tideflats Walk");
  // The excursion starts at 1:30 PM.
  await app.reopen("2026-03-10T12:00:00", { network: "offline" });
  await expect(plan).toBeVisible();
  await app.reopen("2026-03-10T12:10:00", { network: "cloud" });
  await expect(page.getByRole("heading", { name: /^Good / })).toBeVisible();
  await expect(plan).toBeVisible();
});

test.describe("in a phone's browser", () => {
  test.use({
    userAgent: "Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) Version/18.1 Mobile/15E148 Safari/604.1",
  });

  test("the footer stays visible below the banner for the native app", async ({ app, page }) => {
    await app.open({ scenario: "onboard", platform: "web" }, "/info-about");
    await expect(page.getByRole("complementary")).toBeVisible();
    await expect(page.locator("#app-footer").getByRole("button", { name: "Home" })).toBeInViewport();
  });
});

test.describe("on an Android phone", () => {
  test.use({
    userAgent: "Mozilla/5.0 (Linux; Android 16; Pixel 9; wv) AppleWebKit/537.36 Chrome/149.0.0.0 Mobile Safari/537.36",
  });

  test("the back button is below the status bar", async ({ app, page }) => {
    await page.addInitScript(() => {
      // The phone's shell sets this property, because the status bar covers a part of its web view.
      const setInset = () => document.documentElement.style.setProperty("--safe-area-inset-top", "48px");
      document.addEventListener("DOMContentLoaded", setInset);
    });
    await app.open({ phone: "android" }, "/login");
    const position = await page.getByRole("button", { name: "Go back" }).boundingBox();
    expect(position?.y).toBeGreaterThanOrEqual(48);
  });
});
