import { expect, test } from "./app";
import { enterCard } from "./card";

test.describe("app start", () => {
  const storageProblems: [string, () => void][] = [
    [
      "the app starts without access to the browser's storage",
      () => {
        const get = () => {
          throw new DOMException("", "SecurityError");
        };
        for (const name of ["localStorage", "sessionStorage"]) {
          Object.defineProperty(window, name, { configurable: true, get });
        }
      },
    ],
    [
      "the app starts when the browser's storage is full",
      () => {
        Storage.prototype.setItem = () => {
          throw new DOMException("", "QuotaExceededError");
        };
      },
    ],
    [
      "the app starts with invalid data in the browser's storage",
      () => localStorage.setItem("root/account/user", "null"),
    ],
  ];
  for (const [title, prepare] of storageProblems) {
    test(title, async ({ app, page }) => {
      await page.addInitScript(prepare);
      await app.open();
      await app.signIn();
      for (const name of ["Getting ready", "Papers"]) await page.getByRole("button", { name }).click();
      const checkInButton = page.getByRole("button", { name: "Start check-in" });
      // Wait until the panel has opened. Before that, the click would scroll the panel, and could miss the button.
      await expect(checkInButton).toBeInViewport({ ratio: 1 });
      await checkInButton.click();
      await expect(page.getByText("There are 4 guests in your booking.")).toBeVisible();
    });
  }

  test("the app starts on iPhones, which fire `deviceready` before queued microtasks run", async ({ app, page }) => {
    await page.addInitScript(() => {
      const { queueMicrotask } = window;
      window.queueMicrotask = (task) =>
        document.readyState === "complete" ? queueMicrotask(task) : window.addEventListener("load", task);
    });
    await app.open({ phone: "ios" });
    await app.signIn();
  });

  test("the landing page's buttons work before the script has loaded", async ({ app, page }) => {
    const logo = page.getByRole("main").locator("img");
    const signIn = page.getByRole("button", { name: "Log in to your account" });
    const getPositions = async () => [await logo.boundingBox(), await signIn.boundingBox()];
    /** Opens a page and runs `act` before its script has loaded. */
    const runBeforeScriptLoads = async (open: () => Promise<unknown>, act: () => Promise<void>) => {
      let send = () => {};
      const sent = new Promise<void>((resolve) => {
        send = resolve;
      });
      await page.route("/assets/index-*.js", (route) => sent.then(() => route.continue()), { times: 1 });
      const opened = open();
      await act();
      send();
      await opened;
    };
    let before: unknown;
    await runBeforeScriptLoads(
      () => app.open(),
      async () => {
        await expect(logo).toBeVisible();
        await signIn.focus();
        before = await getPositions();
      },
    );
    await expect(page.locator("#scroll-container")).toBeVisible();
    expect(await getPositions()).toEqual(before);
    await expect(signIn).toBeFocused();
    await runBeforeScriptLoads(
      () => page.reload(),
      () => signIn.click(),
    );
    await expect(page).toHaveURL(/\/login$/);

    await app.signIn();
    await runBeforeScriptLoads(
      () => page.reload(),
      async () => {
        await expect(page.getByRole("status", { name: "Loading" })).toBeVisible();
        await expect(logo).toBeHidden();
      },
    );
  });

  test("a guest can pay when the page and the servers have different origins", async ({ app, page, baseURL }) => {
    const servers = JSON.stringify(baseURL?.replace("localhost", "127.0.0.1"));
    await page.route("/config", async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, body: (await response.text()).replace("location.origin", servers) });
    });
    await app.open();
    await app.signIn();
    await page.getByRole("button", { name: /^Cart/ }).click();
    await page.getByRole("checkbox").check();
    await page.getByRole("button", { name: "Complete Transaction" }).click();
    await enterCard(page);
  });

  for (const script of ["index", "epics"]) {
    test(`offers a retry when the script "${script}" can't be loaded`, async ({ app, page }) => {
      await page.route(`/assets/${script}-*.js`, (route) => route.abort(), { times: 1 });
      await app.open();
      await page.getByRole("button", { name: "Try again" }).click();
      await app.signIn();
    });
  }

  test("signs in a guest who submits the form before the epics have loaded", async ({ app, page }) => {
    let send = () => {};
    const sent = new Promise<void>((resolve) => {
      send = resolve;
    });
    await page.route("/assets/epics-*.js", (route) => sent.then(() => route.continue()));
    await app.open();
    const signedIn = app.signIn();
    await expect(page.getByRole("textbox", { name: "Password" })).not.toHaveValue("");
    await page.waitForTimeout(500);
    send();
    await signedIn;
  });

  test("a full-screen element in editorial content can't cover the app's buttons", async ({ app, page }) => {
    const copy = '<p>Binoculars and a warm hat.</p><div style="position: fixed; inset: 0; z-index: 9999">';
    await app.open({}, "about:blank");
    const results = { ...Array(3).fill({ data: { copyBlock: { copy } } }) };
    await app.answer({ path: "homepageV2", patch: { results } });
    await page.goto("/");
    await page.getByText("Skip login").click();
    await app.pass(5000);
    await expect(page.getByText("Binoculars and a warm hat.")).toBeVisible();
    await page.getByRole("button", { name: "Log in" }).click();
  });
});
