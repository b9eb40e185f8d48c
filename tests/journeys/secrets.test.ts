import { expect, test } from "./app";

/** What the page's console and data layer were given, and the state as it was logged last. */
interface Listening {
  told: string[];
  loggedState: unknown;
  phone: { calls: { plugin: string; options: unknown }[] };
}

const LOGS = ["app", "epic", "featureState", "file", "network", "notifications", "store", "telemetry"];

/** The text, and what any base64 in it says. */
function withDecoded(text: string) {
  const encoded = text.match(/[A-Za-z0-9+/]{24,}={0,2}/g) ?? [];
  return [text, ...encoded.map((part) => Buffer.from(part, "base64").toString("latin1"))].join("\n");
}

test("passwords and tokens stay out of logs, reports and data layer, and what is typed out of the storage", async ({
  app,
  page,
}) => {
  await page.addInitScript((names) => {
    localStorage.debug ??= names.map((name) => `app:${name}`).join();
    const listening = Object.assign(window as unknown as Listening, { told: [] });
    const withStack = (_key: string, value: unknown) => (value instanceof Error ? value.stack : value);
    const tell = (...values: unknown[]) => {
      if (values[0] === "app:store next state") listening.loggedState = values[1];
      else listening.told.push(JSON.stringify(values, withStack));
    };
    Object.assign(window, { adobeDataLayer: Object.assign([], { push: tell }) });
    Object.assign(console, { log: tell, debug: tell, info: tell, warn: tell, error: tell });
  }, LOGS);

  /** Everything that was told since the page was loaded, to people and to servers that only want to know. */
  const listen = async () => {
    const onPage = await page.evaluate(() => {
      const { told, loggedState, phone } = window as unknown as Listening;
      const reports = phone.calls.filter(({ plugin }) => plugin.startsWith("Firebase"));
      return [...told, JSON.stringify([loggedState, reports])].join("\n");
    });
    const reports = (await app.requests("/monitor")).map(({ body }) => body);
    expect(reports).not.toHaveLength(0);
    return withDecoded(onPage + JSON.stringify(reports));
  };

  await app.open({ scenario: "onboard", phone: "ios" });
  const typed = "Kelp-9wren";
  const echo = { message: `No guest has the password ${typed}` };
  await app.answer({ path: "/authentication", status: 500, times: 1, body: echo });
  await page.getByRole("button", { name: "Log in to your account" }).click();
  await page.getByRole("textbox", { name: "Email Address" }).fill("lisenne@example.com");
  await page.getByRole("textbox", { name: "Password" }).fill(typed);
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByTestId("error")).toBeVisible();
  await app.pass(5000);
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }) + document.cookie);
  expect(stored).toContain("lisenne@example.com");
  expect(stored).not.toContain(typed);
  await app.signIn();
  await app.pass(5000);
  const signingIn = await listen();

  const user = await page.evaluate(() => JSON.parse(localStorage.getItem("root/account/user") ?? "{}"));
  const tokens = Object.entries(user).flatMap(([name, value]) => (/token$/i.test(name) ? [`${value}`] : []));
  expect(tokens).toContain(user.token);
  // What finds the network goes on: without one the app would ask nobody.
  for (const path of ["/myip", "/shipinfo"]) await app.answer({ path, delayMs: 0 });
  await app.answer({ path: "/", status: 500, body: { message: `Nothing for ${user.token}` } });
  // The log of the whole state at each action has said what it knows, and is slow.
  await page.evaluate(() => {
    localStorage.debug = localStorage.debug.replace("app:store,", "");
  });
  await page.reload();
  await app.pass(10_000);
  await app.emit("App", "pause");
  await app.emit("App", "resume");
  await app.pass(10_000);
  const failing = await listen();

  expect(failing).toContain("Nothing for :token");
  for (const secret of [typed, app.guests[0]?.password, ...tokens]) {
    expect(signingIn.indexOf(`${secret}`), secret).toBe(-1);
    expect(failing.indexOf(`${secret}`), secret).toBe(-1);
  }
});
