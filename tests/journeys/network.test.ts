import { type App, expect, test } from "./app";

const wifi = { connected: true, connectionType: "wifi" };
const cellular = { connected: true, connectionType: "cellular" };
const none = { connected: false, connectionType: "none" };

async function switchNetwork(app: App, network: "ship" | "cloud" | "offline", status: object) {
  await app.change({ network });
  await app.emit("Network", "networkStatusChange", status);
}

test("loads content from the cloud if the ship's servers don't respond", async ({ app }) => {
  const searches = async (root: string) => {
    const requests = await app.requests("/anchor/api/search");
    return [...new Set(requests.filter((request) => request.root === root).map(({ query }) => query.t))].sort();
  };
  await app.open({ scenario: "precruise" });
  await expect.poll(() => searches("cloud")).toContain("featureFlags");
  const findMissingTypes = async () => {
    const cloudTypes = await searches("cloud");
    return (await searches("ship")).filter((type) => !cloudTypes.includes(type));
  };
  await expect.poll(findMissingTypes).toEqual([]);
});

test("shows a notice when the connection is lost or restored", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios" });
  const banner = page.getByRole("alert");
  await app.pass(5000);

  await switchNetwork(app, "offline", none);
  await app.pass(20_000);
  await switchNetwork(app, "cloud", cellular);
  await app.pass(40_000);
  await expect(banner).toBeHidden();

  await switchNetwork(app, "offline", none);
  await app.pass(20_000);
  // The phone is connected to Wi-Fi, but the Wi-Fi has no connection to the servers.
  await switchNetwork(app, "offline", wifi);
  await app.pass(20_000);
  await expect(banner).toHaveText(/No Connection.*Connect to Wi-Fi/);
  await switchNetwork(app, "cloud", wifi);
  await expect(banner).toHaveText("Connected to Network");
  await app.pass(2000);
  await expect(banner).toBeHidden();
});

test("shows the home page when the app restarts offline before the voyage", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios", flags: "built-in" });
  await app.signIn();
  const countdown = page.getByText(/^Your journey starts in/);
  await expect(countdown).toBeVisible();
  await app.pass(5000);
  await switchNetwork(app, "offline", none);
  await app.pass(40_000);
  await expect(page.getByRole("alert")).toHaveText(/No Connection/);
  await expect(countdown).toBeVisible();
  // The page makes room for the notice so that the footer doesn't cover any content.
  expect(await page.locator("main").evaluate((main) => main.scrollHeight - main.clientHeight)).toBe(0);
  await page.reload();
  await app.pass(5000);
  await expect(countdown).toBeVisible();
  await expect(page.locator("#app-footer").getByRole("button", { name: "Experiences" })).toBeVisible();
});

test("tells a guest on board that the phone is connected to the ship's Wi-Fi", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "android" });
  const banner = page.getByRole("alert");
  await expect(banner).toHaveText("Connected to Ship Wi-Fi");
  expect(await app.phoneCalls("CapacitorCookies")).toMatchObject([
    { url: expect.stringContaining("/vrx-ds-ship/api") },
    { url: expect.stringContaining("/ds-public/api") },
  ]);
  await app.pass(2000);
  await expect(banner).toBeHidden();
});

test("a guide shows a guest on shore how to connect to the ship's Wi-Fi", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await switchNetwork(app, "cloud", cellular);
  await app.pass(30_000);
  await expect(page.getByRole("alert")).toContainText("Disconnected");
  await switchNetwork(app, "offline", none);
  await page.getByRole("button", { name: "Connect to Ship Wi-Fi" }).click();

  const guide = page.getByRole("dialog", { name: "Connect to WiFi Guided Page" });
  const openNextPage = () => guide.getByRole("button", { name: "next" }).click();
  await openNextPage();
  await expect(guide.getByAltText("Airplane Mode toggle")).toBeInViewport();
  await openNextPage();
  await guide.getByRole("link", { name: "Go To Wi-Fi Settings" }).click();
  expect(await app.phoneCalls("NativeSettings")).toEqual([{ optionAndroid: "wifi", optionIOS: "wifi" }]);
  await openNextPage();
  await guide.getByRole("link", { name: "Connect to Shipboard Internet" }).click();
  await expect(guide).toBeHidden();
});

test("the Wi-Fi help links to the guide, which opens on top of the guest's page", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await page.getByRole("button", { name: "Itinerary", exact: true }).click();
  await expect(page).toHaveURL("/itinerary");
  await switchNetwork(app, "offline", none);
  await app.pass(30_000);
  await page.getByRole("button", { name: "Connect to Wi-Fi" }).click();
  await page.getByRole("link", { name: "Learn How" }).click();

  const guide = page.getByRole("dialog", { name: "Connect to WiFi Guided Page" });
  await guide.getByRole("button", { name: "next" }).click();
  await expect(page).toHaveURL("/itinerary");
});

test("ignores responses for the previous guest after another guest has signed in", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "android" });
  const [first, second] = app.guests;
  await app.answer({ path: `/user/${first?.principal}/party`, hold: true });
  await app.signIn(first);
  await expect.poll(() => app.requests(`/guest/v1.0.0/user/${first?.principal}/party`)).toHaveLength(1);
  await app.emit("App", "appUrlOpen", { url: "guest:///logout" });
  await expect(page).toHaveURL("/landing");
  await app.pass(5000);
  await app.signIn(second);
  await app.release();
  await app.pass(2000);
  await expect(page.getByRole("heading", { name: /^Good / })).toContainText(second?.firstName ?? "");
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain(first?.principal);
});

test("ignores an outdated response that arrives after a newer one", async ({ app, page }) => {
  const countRequests = async () => (await app.requests("/shipinfo/v1.0.0/shipDateTime")).length;
  const resume = async () => {
    await app.pass(6000);
    const before = await countRequests();
    await app.emit("App", "resume");
    await expect.poll(countRequests).toBeGreaterThan(before);
  };
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await expect(page.getByText("Ship time 10:00 AM")).toBeVisible();
  await app.answer({ path: "shipDateTime", hold: true, times: 1, patch: { shipTimeMillis: 0 } });
  await resume();
  await resume();
  await app.release();
  await app.pass(60_000);
  await expect(page.getByText("Ship time 10:01 AM")).toBeVisible();
});

test("loads new data if the phone joined the ship's network while asleep", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await switchNetwork(app, "cloud", cellular);
  await app.pass(30_000);
  await expect(page.getByRole("alert")).toContainText("Disconnected");
  await app.emit("App", "pause");
  const countShipRequests = async () => (await app.requests("/messages")).filter(({ root }) => root === "ship").length;
  const count = await countShipRequests();
  await app.change({ network: "ship" });
  await app.emit("App", "resume");
  await app.emit("Network", "networkStatusChange", wifi);
  await expect.poll(countShipRequests).toBeGreaterThan(count);
});

test("reconnects to the chat after the connection was rejected, closed or lost", async ({ app, page }) => {
  const getSocketRequests = () => app.requests("/socket/websocket");
  const countOpenedSockets = async () => (await getSocketRequests()).filter(({ method }) => method === "FRAME").length;
  await app.open({ scenario: "onboard" });
  await app.answer({ path: "/socket/websocket", status: 503, times: 2 });
  await app.signIn();
  await app.pass(1000);
  await app.pass(3000);
  await expect.poll(countOpenedSockets).toBe(1);
  for (const end of [{ close: 1000 }, { cut: true }]) {
    const count = await countOpenedSockets();
    await page.request.post("/simulator/chat", { data: { frame: {} } });
    await page.request.post("/simulator/chat", { data: end });
    await app.pass(2000);
    await expect.poll(countOpenedSockets).toBe(count + 1);
  }
});

test("a guest can pull to refresh a page that failed to load", async ({ app, page }) => {
  await app.open({ scenario: "onboard", network: "offline" }, "/content/quillmar/pages/photos");
  await app.answer({ path: "data.preload:true", body: { results: [] } });
  const failure = page.getByText("Sorry, we're unable to load this content");
  await expect(failure).toBeVisible();
  await app.pullDown();
  await expect(failure).toBeVisible();

  await app.change({ network: "ship" });
  await app.pass(20_000);
  await expect(async () => {
    await app.pullDown();
    await expect(page.getByRole("heading", { level: 1 })).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(failure).toBeHidden();
});

test("loads a missing picture when the connection returns", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  await app.answer({ path: "spa-candle.svg", status: 503 });
  await page.goto("/spa");
  await expect.poll(() => app.requests("/anchor/api/content/quillmar/files/spa-candle.svg")).not.toHaveLength(0);
  const picture = page.locator("img[src*=spa-candle]");
  await expect(picture).toBeHidden();
  await app.release();
  await switchNetwork(app, "ship", none);
  await switchNetwork(app, "ship", wifi);
  await expect(picture).toBeVisible();
});
