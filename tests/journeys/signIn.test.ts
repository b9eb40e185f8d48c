import { expect, test } from "./app";

const LOGIN = "/authentication/v3.0.0";

test("a guest can sign in using only the keyboard, see their bookings and sign out", async ({ app, page }) => {
  // At 10:00 on the ship, it is already the next morning on a phone in Auckland.
  await app.open({ scenario: "precruise", now: "2026-03-10T10:00:00" });
  const [guest] = app.guests;
  await expect(page).toHaveURL("/landing");
  await page.getByRole("button", { name: "Log in to your account" }).focus();
  await page.keyboard.press("Enter");
  const email = page.getByRole("textbox", { name: "Email Address / Quillmar Club Number" });
  await email.focus();
  await page.keyboard.type(` ${guest?.login} `);
  await page.keyboard.press("Tab");
  await page.keyboard.type(guest?.password ?? "");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("heading", { name: "Good Morning, Lisenne" })).toBeVisible();
  await expect(page.getByText("Ship time")).toBeHidden();
  await expect(page.getByRole("button", { name: "Log in" })).toBeHidden();

  await page.goto("/account/bookings");
  const labels = page.getByRole("heading", { level: 1 });
  await expect(labels).toHaveText(["Bookings", "Upcoming", "Past Voyage"]);
  await expect(page.getByText("Booking number QPC402")).toBeVisible();
  // Number of days until the sail date begins in the phone's time zone.
  await expect(page.getByText("28", { exact: true })).toBeVisible();
  await app.checkAccess();

  const otherTab = await page.context().newPage();
  await otherTab.goto("/account/bookings");
  await expect(otherTab.getByText("Booking number QPC402")).toBeVisible();

  // On a slow connection, the app is still starting while it waits for the response to the sign-out.
  await app.answer({ path: "shipDateTime", delayMs: 500 });
  await app.answer({ path: "/authentication", method: "DELETE", hold: true });
  const signingOut = page.waitForRequest((request) => request.method() === "DELETE");
  const started = page.waitForRequest(/label\.json/);
  await page.goto("/logout");
  await Promise.all([signingOut, started]);
  await page.evaluate(() => dispatchEvent(new Event("pagehide")));
  // While the sign-out request is pending, the other tab restarts the app. It must not find a signed-in guest.
  expect(await page.evaluate(() => localStorage.getItem("root/account/user") ?? "")).not.toContain('"token"');
  await app.release();
  await expect(page).toHaveURL("/landing");
  await expect(otherTab.getByRole("link", { name: "Sign in" })).toBeVisible();
  await otherTab.close();
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }) + document.cookie);
  expect(stored).not.toMatch(/lisenne|token-|Tide-7gull/i);
  const [deleted] = (await app.requests("/authentication")).filter(({ method }) => method === "DELETE");
  expect(deleted?.status).toBe(204);
});

test("explains why a sign-in has failed", async ({ app, page }) => {
  await app.open({ scenario: "precruise" });
  const [guest] = app.guests;
  await page.getByRole("button", { name: "Log in to your account" }).click();
  const logIn = page.getByRole("button", { name: "Log in", exact: true });
  const email = page.getByRole("textbox", { name: "Email Address" });
  const password = page.getByRole("textbox", { name: "Password" });

  await logIn.click();
  await expect(email).toBeFocused();
  await expect(page.getByRole("alert").getByText("Enter a password")).toBeAttached();
  expect(await app.requests(LOGIN)).toHaveLength(0);

  await email.fill(guest?.login ?? "");
  await password.fill("Tide-8gull");
  const error = page.getByTestId("error");
  const tryAgain = async (text: string) => {
    await logIn.click();
    await expect(error).toHaveText(new RegExp(text));
    await expect(error).toBeFocused();
  };
  await tryAgain("does not match our records");
  // The euro sign isn't allowed in a request's headers.
  await password.fill("Tide-7€gull");
  await tryAgain("does not match our records");
  await page.reload();
  await expect(email).toHaveValue(guest?.login ?? "");
  await expect(error).toBeHidden();
  await password.fill(guest?.password ?? "");
  await app.answer({ path: LOGIN, status: 500, times: 1 });
  await tryAgain("There was an error with login, please try again.");
  // Browsers may repeat a request whose connection was cut, so cut all of them.
  await app.answer({ path: LOGIN, drop: true });
  await tryAgain("There was a problem connecting to the network.");
  await app.release();

  await app.answer({ path: LOGIN, hold: true });
  await logIn.click();
  await expect(page.getByRole("alert").getByText("loading")).toBeAttached();
  await app.pass(30_000);
  await expect(error).toHaveText(/There was a problem connecting to the network./);
  await app.release();

  await expect(email).toHaveValue(guest?.login ?? "");
  const before = (await app.requests(LOGIN)).length;
  await password.fill("Tide-8gull");
  await logIn.click();
  await expect(error).toHaveText(/does not match our records/);
  // The next attempt is sent immediately, and a double tap sends it only once.
  await password.fill(guest?.password ?? "");
  await logIn.dblclick();
  await expect(page.getByRole("heading", { name: "Good Morning, Lisenne" })).toBeVisible();
  expect(await app.requests(LOGIN)).toHaveLength(before + 2);
});

test("on board, the greeting and the clock use the ship's time", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: "2026-03-10T11:58:30" });
  await app.signIn();
  await expect(page.getByRole("heading", { name: "Good Morning, Orvan" })).toBeVisible();
  await expect(page.getByText("Ship time 11:58 AM")).toBeVisible();
  await app.pass(120_000);
  await expect(page.getByRole("heading", { name: "Good Afternoon, Orvan" })).toBeVisible();
  await expect(page.getByText("Ship time 12:00 PM")).toBeVisible();

  // If the ship's servers don't respond, the app shows the stored content.
  await app.answer({ path: "homepageV2", hold: true });
  await page.reload();
  await expect(page.getByRole("alert").getByText("loading")).toBeAttached();
  await app.pass(3000);
  await expect(page.getByText("Tonight on board")).toBeVisible();
  await app.release();

  await page.goto("/account/bookings");
  await expect(page.getByText("Current Voyage")).toBeInViewport();
});

test("a guest with a passkey can sign in without a password", async ({ app, page }) => {
  await app.open({ scenario: "precruise", flags: { OWNID: true } }, "/login");
  const passkey = page.getByRole("button", { name: "Continue without a password" });
  await passkey.click();
  await expect(page.getByTestId("error")).toHaveText("Please enter your email address");
  await page.getByRole("textbox", { name: "Email Address" }).fill(app.guests[0]?.login ?? "");
  await passkey.click();
  await expect(page.getByRole("heading", { name: "Good Morning, Lisenne" })).toBeVisible();
});

test("a guest without a voyage can add a booking to the account", async ({ app, page }) => {
  await app.open({ scenario: "nocruise" });
  await app.signIn();
  await page.goto("/itinerary");
  await page.getByText("Your bookings").click();
  await expect(page).toHaveURL("/account/bookings/missing");
  await page.goto("/");
  await page.getByRole("button", { name: "Add a booking" }).first().click();
  await page.getByRole("button", { name: "Find my booking" }).click();
  const booking = page.getByRole("textbox", { name: "Booking ID" });
  await expect(booking).toBeFocused();
  await app.checkAccess();
  const claim = async () => {
    await booking.fill(" qpx777 ");
    await page.getByRole("combobox", { name: "Month" }).selectOption("March");
    await page.getByRole("combobox", { name: "Day" }).selectOption("5");
    await page.getByRole("combobox", { name: "Year" }).focus();
    await page.keyboard.type("1980");
    await page.getByRole("button", { name: "Find my booking" }).click();
    await page.getByRole("radio", { name: "Jorrin Vandrel" }).check();
    await app.checkAccess();
    await page.getByRole("button", { name: "This is me" }).click();
  };
  await app.answer({ path: "/linkBooking", status: 500, times: 1 });
  await claim();
  await expect(page.getByTestId("error")).toContainText("We were not able to add that booking number");
  await app.answer({ path: "/linkBooking", drop: "answer", times: 1 });
  await claim();
  await expect(page.getByText("Booking number QPX777")).toBeVisible();
});
