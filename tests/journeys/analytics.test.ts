import { type App, expect, test } from "./app";

interface Entry {
  event?: string;
  page?: { name?: string };
  error?: { errorCode: string; errorType: string };
}

const open = (app: App, path: string) => app.emit("App", "appUrlOpen", { url: `https://app.example.com${path}` });

test("reports each page view once and in order", async ({ app, page }) => {
  await page.addInitScript(() => {
    const dataLayerEntries: unknown[] = [];
    const push = (...entries: unknown[]) => dataLayerEntries.push(...structuredClone(entries));
    Object.assign(window, { dataLayerEntries, adobeDataLayer: Object.assign([], { push }) });
  });
  await app.open({ scenario: "onboard", phone: "ios" });
  // The app reports nothing until it has loaded the feature flags for the first time. On the next start, it uses the
  // stored flags.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem("root/app/featureFlags")))
    .toContain('"ADOBE_ANALYTICS":true');
  const readReports = async () => {
    const { dataLayerEntries, calls } = await page.evaluate(() => {
      // `dataLayerEntries` has all entries that were added to the data layer since the page was loaded.
      const { dataLayerEntries } = window as unknown as { dataLayerEntries: Entry[] };
      return { dataLayerEntries, calls: window.phone.calls.filter(({ plugin }) => plugin === "FirebaseAnalytics") };
    });
    const pageViews = dataLayerEntries.filter(({ event }) => event === "page-view");
    return {
      pages: pageViews.map(({ page, error }) => [page?.name, error?.errorCode].filter(Boolean).join(" ")),
      screens: calls.filter(({ method }) => method === "setCurrentScreen").map(({ options }) => options?.screenName),
      events: calls.filter(({ method }) => method === "logEvent").map(({ options }) => options?.name),
    };
  };

  await page.reload();
  // The app may still be starting, so the reports can take a moment.
  await page.getByRole("button", { name: "Log in to your account" }).click();
  await expect.poll(readReports).toMatchObject({ pages: ["tidewell:landing", "tidewell:login"] });
  await app.answer({ path: "/authentication", status: 503, times: 1 });
  await page.getByRole("textbox", { name: "Email Address" }).fill("someone@example.com");
  await page.getByRole("textbox", { name: "Password" }).fill("Kelp-9wren");
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByTestId("error")).toBeVisible();
  await app.pass(5000);
  await app.signIn();
  await open(app, "/account/bookings?from=mail");
  await expect(page.getByText("Current Voyage")).toBeVisible();
  await page.goBack();
  await app.pass(1000);

  const { pages, screens, events } = await readReports();
  expect(pages).toEqual([
    "tidewell:landing",
    "tidewell:login",
    "tidewell:login 503",
    "tidewell:homepage",
    "tidewell:account:bookings",
    "tidewell:homepage",
  ]);
  expect(screens).toEqual(["/landing", "/login", "/home", "/account/bookings", "/home"]);
  expect(events).toEqual(["HANDLED_EPIC_ERROR", "USER_LOGIN_FAILURE", "USER_LOGIN"]);

  // On each start, the app reports the landing page first, and then the page that the guest opens.
  await page.goto("/account/bookings");
  await expect.poll(readReports).toMatchObject({ pages: ["tidewell:landing", "tidewell:account:bookings"] });
});
