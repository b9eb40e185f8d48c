import { expect, test } from "./app";

test.describe("the app starts", () => {
  const troubles: [string, () => void][] = [
    [
      "without a storage",
      () =>
        Object.defineProperty(window, "localStorage", {
          configurable: true,
          get() {
            throw new DOMException("", "SecurityError");
          },
        }),
    ],
    [
      "with a full storage",
      () => {
        Storage.prototype.setItem = () => {
          throw new DOMException("", "QuotaExceededError");
        };
      },
    ],
    ["with a stored state that no screen can read", () => localStorage.setItem("root/account/user", "null")],
  ];
  for (const [title, prepare] of troubles) {
    test(title, async ({ app, page }) => {
      await page.addInitScript(prepare);
      await app.open();
      await app.signIn();
    });
  }

  test("at the second attempt when its script didn't come", async ({ app, page }) => {
    await page.route("/assets/*.js", (route) => route.abort(), { times: 1 });
    await app.open();
    await page.getByRole("button", { name: "Try again" }).click();
    await expect(page.getByRole("button", { name: "Log in to your account" })).toBeVisible();
  });
});
