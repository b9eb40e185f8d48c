import { expect, test } from "./app";

test("the app opens", async ({ app, page }) => {
  await app.open();
  await expect(page).toHaveTitle(/Tidewell/);
});
