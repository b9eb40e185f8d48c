import type { Page } from "@playwright/test";
import { type App, expect, test } from "./app";

/** Recorded entries of the console and the data layer, and the last state that the app has logged. */
interface Recording {
  logged: string[];
  loggedState: unknown;
}

const LOGS = ["app", "epic", "featureState", "file", "network", "notifications", "store", "telemetry"];

/** Returns the string, followed by the decoded Base64 strings that it contains. */
function appendDecodedBase64(text: string) {
  const encoded = text.match(/[A-Za-z0-9+/]{24,}={0,2}/g) ?? [];
  return [text, ...encoded.map((part) => Buffer.from(part, "base64").toString("latin1"))].join("\n");
}

/**
 * Records the page's logs. Returns a function that reads all logs, analytics and error reports since the page was
 * loaded.
 */
async function recordLogs(app: App, page: Page) {
  await page.addInitScript((names) => {
    localStorage.debug ??= names.map((name) => `app:${name}`).join();
    const recording = Object.assign(window as unknown as Recording, { logged: [] });
    const withStack = (_key: string, value: unknown) => (value instanceof Error ? value.stack : value);
    const record = (...values: unknown[]) => {
      if (values[0] === "app:store next state") recording.loggedState = values[1];
      else recording.logged.push(JSON.stringify(values, withStack));
    };
    Object.assign(window, { adobeDataLayer: Object.assign([], { push: record }) });
    Object.assign(console, { log: record, debug: record, info: record, warn: record, error: record });
  }, LOGS);

  return async () => {
    const pageLogs = await page.evaluate(() => {
      const { logged, loggedState } = window as unknown as Recording;
      const reports = window.phone.calls.filter(({ plugin }) => plugin.startsWith("Firebase"));
      return [...logged, JSON.stringify([loggedState, reports])].join("\n");
    });
    const reports = (await app.requests("/monitor")).map(({ body }) => body);
    expect(reports).not.toHaveLength(0);
    return appendDecodedBase64(pageLogs + JSON.stringify(reports));
  };
}

/** Returns all data that the app has stored on the device, after giving it time to store its latest changes. */
async function readStored(app: App, page: Page) {
  await app.pass(2000);
  return page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }) + document.cookie);
}

test("keeps passwords and tokens out of logs, reports and the data layer", async ({ app, page }) => {
  const readLogs = await recordLogs(app, page);
  await app.open({ scenario: "onboard", phone: "ios" });
  const typed = "Kelp-9wren";
  const echo = { message: `No guest has the password ${typed}` };
  await app.answer({ path: "/authentication", status: 500, times: 1, body: echo });
  await page.getByRole("button", { name: "Log in to your account" }).click();
  await page.getByRole("textbox", { name: "Email Address" }).fill("lisenne@example.com");
  await page.getByRole("textbox", { name: "Password" }).fill(typed);
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByTestId("error")).toBeVisible();
  await app.pass(3000);
  const stored = await readStored(app, page);
  expect(stored).toContain("lisenne@example.com");
  expect(stored).not.toContain(typed);
  await app.signIn();
  await app.pass(5000);
  const signingIn = await readLogs();

  const user = await page.evaluate(() => JSON.parse(localStorage.getItem("root/account/user") ?? "{}"));
  const tokens = Object.entries(user).flatMap(([name, value]) => (/token$/i.test(name) ? [`${value}`] : []));
  expect(tokens).toContain(user.token);
  // Keep the network check working. Without a network, the app would send no requests.
  for (const path of ["/myip", "/shipinfo"]) await app.answer({ path, delayMs: 0 });
  await app.answer({ path: "/", status: 500, body: { message: `Nothing for ${user.token}` } });
  // Logging the whole state after each action is slow, and this log was already checked above.
  await page.evaluate(() => {
    localStorage.debug = localStorage.debug.replace("app:store,", "");
  });
  await page.reload();
  await app.pass(10_000);
  await app.emit("App", "pause");
  await app.emit("App", "resume");
  await app.pass(10_000);
  const failing = await readLogs();

  expect(failing).toContain("Nothing for :token");
  for (const secret of [typed, app.guests[0]?.password, ...tokens]) {
    expect(signingIn.indexOf(`${secret}`), secret).toBe(-1);
    expect(failing.indexOf(`${secret}`), secret).toBe(-1);
  }
});

test("keeps key cards, security answers and new passwords out of logs and storage", async ({ app, page }) => {
  const readLogs = await recordLogs(app, page);
  const fill = (name: string, value: string) => page.getByRole("textbox", { name }).fill(value);
  const clickButton = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const typed: string[] = [];
  /** Enters a secret, and checks that the app doesn't store it while it is in the field. */
  const fillSecret = async (name: string, secret: string) => {
    await fill(name, secret);
    typed.push(secret);
    expect((await readStored(app, page)).indexOf(secret), name).toBe(-1);
  };
  await app.open({ scenario: "onboard", phone: "ios" });

  const card = "QP7042O";
  typed.push(card);
  await page.evaluate((ScanResult) => {
    window.phone.answer("CapacitorBarcodeScanner", "scanBarcode", () => ({ ScanResult }));
  }, card);
  await clickButton("Log in with your keycard");
  await clickButton("scan keycard");
  await expect(page.getByText("Orvan Tessaly")).toBeVisible();
  await fill("Suite", "7042");
  for (const name of ["Month", "Day", "Year"]) await page.getByRole("combobox", { name }).selectOption({ index: 3 });
  expect((await readStored(app, page)).indexOf(card)).toBe(-1);
  await clickButton("Log in");
  await expect(page.getByTestId("error")).toBeVisible();
  await page.goBack();

  await clickButton("Log in to your account");
  await page.getByRole("link", { name: "Forgot Password" }).click();
  await expect(page.getByRole("heading", { name: "Forgot your password?" })).toBeVisible();
  await fill("Email Address", "orvan.tessaly@example.com");
  await clickButton("next");
  await page.getByRole("radio", { name: /security questions/ }).check();
  await clickButton("next");
  await fillSecret("first pet", "Sculpin");
  await clickButton("next");
  await expect(page.getByTestId("error")).toBeVisible();
  await page.goBack();
  await page.getByRole("radio", { name: /reset code/ }).check();
  await clickButton("next");
  await fillSecret("Enter Reset Code", "731-RESET");
  await clickButton("next");
  await fillSecret("New password", "Otter-5pier");
  await clickButton("Reset your password");
  await expect(page.getByTestId("error")).toBeVisible();
  await clickButton("Cancel");

  await page.getByRole("button", { name: /Create one/ }).click();
  await clickButton("Scan my keycard");
  await fill("Email Address", "nella@example.com");
  await fill("Suite", "7042");
  await fillSecret("Password", "Heron-8dock");
  await clickButton("next");
  await app.pass(600);
  await fillSecret("Security answer 1", "Guillemot");
  for (const name of ["question 1", "question 2"])
    await page.getByRole("combobox", { name }).selectOption({ index: 2 });
  await fill("Security answer 2", "Fulmar");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await app.answer({ path: "/registration", status: 500, body: { message: "Heron-8dock won't do" } });
  await clickButton("Register");
  await expect(page.getByTestId("error")).toBeVisible();

  const logged = await readLogs();
  expect(logged).toContain("REGISTER_USER");
  for (const secret of typed) expect(logged.indexOf(secret), secret).toBe(-1);
});
