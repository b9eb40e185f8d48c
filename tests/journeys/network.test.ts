import { type App, expect, test } from "./app";

const wifi = { connected: true, connectionType: "wifi" };
const cellular = { connected: true, connectionType: "cellular" };
const none = { connected: false, connectionType: "none" };

async function reach(app: App, network: "ship" | "cloud" | "offline", status: object) {
  await app.change({ network });
  await app.emit("Network", "networkStatusChange", status);
}

test("a loss of the connection is told when it lasts, and that it is over", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "ios" });
  const banner = page.getByRole("alert");
  await app.pass(5000);

  await reach(app, "offline", none);
  await app.pass(20_000);
  await reach(app, "cloud", cellular);
  await app.pass(40_000);
  await expect(banner).toBeHidden();

  await reach(app, "offline", none);
  await app.pass(40_000);
  await expect(banner).toHaveText(/No Connection.*Connect to Wi-Fi/);
  await reach(app, "cloud", wifi);
  await expect(banner).toHaveText("Connected to Network");
  await app.pass(2000);
  await expect(banner).toBeHidden();
});

test("a guest who sails hears of the ship's Wi-Fi", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "android" });
  const banner = page.getByRole("alert");
  await expect(banner).toHaveText("Connected to Ship Wi-Fi");
  await app.pass(2000);
  await expect(banner).toBeHidden();
});
