import { expect, test } from "./app";

test("sends nothing to external services if no accounts are configured", async ({ app, page, baseURL }) => {
  const outside: string[] = [];
  page.on("request", (request) => {
    if (!request.url().startsWith(`${baseURL}/`) || request.url().includes("/scripts/")) outside.push(request.url());
  });
  await app.open({ scenario: "onboard" });
  await app.signIn();
  await app.pass(5000);
  expect(outside).toEqual([]);
});

test("starts monitoring, the tag manager and analytics if their accounts are configured", async ({ app, page }) => {
  await page.addInitScript(() => {
    const config = {
      MONITORING_REPORT_URL: "https://monitor.example/report",
      MONITORING_APP_ID: "guest-app",
      TAG_MANAGER_BASE_URL: " /tags",
      TAG_MANAGER_ORGANISATION: "line ",
      TAG_MANAGER_PROPERTY: "app",
      TAG_MANAGER_SCRIPT: "launch-1.js",
      WEB_ANALYTICS_CONFIG_URL: "/analytics.json",
    };
    Object.assign(window, { config });
  });
  const script = (body: string) => ({ contentType: "text/javascript", body });
  await page.route("/scripts/monitoring-agent.js", (route) =>
    route.fulfill(script("window.agent = document.currentScript.dataset.dtconfig")),
  );
  await page.route("/tags/line/app/launch-1.js", (route) => route.fulfill(script("window.tagged = adobeDataLayer")));
  const account = { apiKey: "key", appId: "1:2:web:3", projectId: "app", measurementId: "G-1" };
  await page.route("/analytics.json", (route) => route.fulfill({ json: account }));
  await page.route(/googleapis/, (route) => route.fulfill({ json: account }));
  await app.open({ scenario: "onboard" });
  await app.signIn();

  const read = (name: string) => page.evaluate((global) => JSON.stringify(Reflect.get(window, global)), name);
  const agent = JSON.parse(await read("agent")).split("|");
  expect(agent).toHaveLength(20);
  expect(agent.slice(0, 2)).toEqual(["app=guest-app", "auto=1"]);
  expect(agent).toContain("reportUrl=https://monitor.example/report");
  expect(await read("tagged")).toContain('"tidewell:homepage"');
  // The analytics service's script processes this queue.
  await expect.poll(() => read("dataLayer")).toContain('"USER_LOGIN"');
});
