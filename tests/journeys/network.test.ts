import { expect, test } from "./app";

test("a first start ashore", async ({ app, page }) => {
  page.on("console", (message) => console.log(message.text()));
  page.on("pageerror", (error) => console.log("ERR", error));
  await app.open({ scenario: "precruise", network: "cloud", phone: "ios" });
  await app.pass(3000);
  await app.pass(3000);
  await page.waitForTimeout(1500);
  const sent = await app.requests();
  console.log(sent.map(({ at, root, method, path, status }) => `${root} ${method} ${(at / 1000) % 1000} ${path} ${status}`).join("\n"));
  expect(1).toBe(1);
});
