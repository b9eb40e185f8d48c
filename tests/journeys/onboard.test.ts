import { expect, test } from "./app";

test("sends feedback written offline exactly once when the connection returns", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  const openForm = async () => {
    await page.getByRole("button", { name: "More" }).click();
    await page.getByRole("button", { name: "Send us feedback" }).click();
  };
  const text = page.getByRole("textbox", { name: "Feedback" });
  const submit = page.getByRole("button", { name: "Submit", exact: true });
  await openForm();
  await submit.click();
  await expect(page.getByRole("listitem", { name: "Please enter your feedback" })).toBeFocused();
  await app.checkAccess();

  await app.change({ network: "offline" });
  await app.emit("Network", "networkStatusChange", { connected: false, connectionType: "none" });
  await text.fill("The soup was cold, the cook was kind.");
  await submit.click();
  await expect(page.getByText(/Please re-submit once you've connected/)).toBeVisible();
  await page.goBack();
  await app.change({ network: "ship" });
  await app.emit("Network", "networkStatusChange", { connected: true, connectionType: "wifi" });
  await openForm();
  await expect(text).toHaveValue("The soup was cold, the cook was kind.");
  // The app needs a second or two to notice that the ship's servers are available again.
  await expect.poll(() => page.evaluate(() => localStorage.getItem("root/app/network"))).toBe('"SHIP"');

  await app.answer({ path: "/comms", hold: true });
  await submit.dblclick();
  await app.release();
  await expect(page.getByRole("heading", { name: "Thank you for submitting feedback!" })).toBeVisible();
  const sent = await app.requests("/comms");
  expect(sent.map(({ body }) => body)).toEqual([
    {
      templateName: "feedback",
      shipCode: "QP",
      templateData: {
        name: "Mr Orvan Tessaly",
        stateroom: "7042",
        feedback: "***Please CONTACT this guest*** The soup was cold, the cook was kind.",
      },
    },
  ]);
  await page.getByRole("button", { name: "Submit Additional Feedback" }).click();
  await expect(text).toHaveValue("");
});

test("invites the guest to an excursion survey with a notification and an inbox message", async ({ app, page }) => {
  const flags = { MEDALLIA_SHOREX_SURVEY: true };
  await app.open({ scenario: "onboard", phone: "ios", now: "2026-03-10T15:10:00", flags });
  await app.signIn();
  const invitation = page.getByRole("button", { name: /Welcome back from your excursion/ });
  const survey = page.getByRole("form", { name: "Survey" });
  await expect.poll(() => app.phoneCalls("LocalNotifications").then(JSON.stringify)).toContain("/survey");
  // The notification appears at 3:15 PM. Other messages may cover it, so use the keyboard.
  await app.pass(Date.parse("2026-03-10T23:15:01Z") - (await page.evaluate(() => Date.now())));
  await invitation.press("Enter");
  await survey.getByRole("textbox").fill("Four eagles!");
  await survey.getByRole("button", { name: "Send" }).click();
  await expect(page).toHaveURL("/");

  await page.getByRole("button", { name: "Messages" }).click();
  await invitation.click();
  await page.getByRole("button", { name: "Survey" }).click();
  await survey.getByRole("button", { name: "Send" }).click();
  await expect(page).toHaveURL("/");
  const surveyCalls = await app.phoneCalls("Survey");
  const excursion = {
    excursionName: "Totems and Tideflats Walk",
    tourDepartureTime: "13:30",
    ExcursionDate: "3/10/2026",
  };
  expect(surveyCalls).toContainEqual(expect.objectContaining({ ...excursion, firstName: "Orvan", shipCode: "QP" }));
  expect(surveyCalls).toContainEqual({ formId: "excursion-ios" });

  // A notification can also open the survey when the app isn't running, on a slow connection.
  await app.answer({ path: "/", delayMs: 700 });
  await page.goto("/shorex/417002/survey");
  await expect(survey).toBeVisible();
});

test("a guest can open a gift and change the crew appreciation amount", async ({ app, page }) => {
  await app.open({ scenario: "onboard" });
  await app.signIn();
  await page.getByRole("button", { name: "Messages" }).click();
  await app.answer({ path: "/offer/GIFT25", status: 500, times: 1 });
  const gift = page.getByRole("button", { name: /Twenty-five dollars/ });
  await gift.click();
  await expect(page.getByText("An unknown error has occurred.")).toBeVisible();
  await page.goBack();
  await gift.click();
  await expect(page.getByText("$25")).toBeVisible();
  await app.checkAccess();
  await page.reload();
  await expect(page.getByText("Must be redeemed by 03/14/2026.")).toBeVisible();
  await page.goBack();
  await page.getByRole("button", { name: /Fifteen percent/ }).click();
  await expect(page.getByText("Expired on 03/09/2026")).toBeVisible();
  await page.goBack();

  await page.getByRole("button", { name: /Thank the crew/ }).click();
  await expect(page.getByText("$18.00 daily per person = $126.00")).toBeVisible();
  const finalize = page.getByRole("button", { name: "Finalize Selection" });
  await page.getByRole("radio", { name: /Select your own/ }).press("Space");
  await finalize.click();
  const amount = page.getByRole("textbox", { name: "Enter your daily charge amount." });
  await expect(amount).toHaveAccessibleDescription("Please enter a number greater than 0.");
  await amount.fill("$12.50 a day");
  await expect(amount).toHaveValue("12.50");

  await app.answer({ path: "/addCrewAppreciation", drop: true, times: 1 });
  await finalize.click();
  await app.pass(600);
  await expect(page.getByText("It may have reached us")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).press("Enter");
  await expect(page).toHaveURL("/");
  await page.getByRole("button", { name: "Messages" }).click();
  await page.getByRole("button", { name: /Thank the crew/ }).click();
  await page.getByRole("radio", { name: /Select your own/ }).press("Space");
  await amount.fill("12.50");
  await finalize.dblclick();
  await app.pass(600);
  await expect(page.getByText("You have adjusted in with your own contribution.")).toBeVisible();
  await expect(page.getByText("$87.50")).toBeVisible();
  const sent = await app.requests("/guest/v1.0.0/addCrewAppreciation");
  const body = { amount: 87.5, fidelioId: app.guests[0]?.principal, optingIn: true, usingCustomAmount: true };
  expect(sent.map((request) => request.body)).toEqual([body, body]);
  await page.goBack();
  await expect(page).toHaveURL("/inbox");
  await page.goto("/account/statement");
  await expect(page.getByText("Crew Appreciation")).toBeVisible();
});

test("opens external services in a new window", async ({ app, page }) => {
  await app.open({ scenario: "onboard" });
  await app.signIn();
  const openFromMenu = async (name: string) => {
    const opened = page.waitForEvent("popup");
    await page.getByRole("button", { name: "More" }).click();
    await page.getByRole("navigation").getByRole("button", { name }).click();
    return (await opened).url();
  };
  expect(await openFromMenu("Connect to Internet")).toMatch(/outside\/internet$/);
  await expect(page).toHaveURL("/");
  await page.context().route("https://photos.example.com/**", (route) => route.fulfill({ body: "Photos" }));
  expect(await openFromMenu("Photo Gallery")).toMatch(/^https:\/\/photos\.example\.com\/account\/.*appToken=./);
  await expect(page).toHaveURL("/");

  await page.goto("/info-faqs");
  await page.getByRole("button", { name: "Frequently asked" }).click();
  await page.getByRole("button", { name: "On board" }).click();
  await expect(page.getByRole("heading", { name: "How do I pay?" })).toBeVisible();
  await page.goto("/content/quillmar/lounges/lantern");
  await expect(page.getByText("Deck 11, forward")).toBeVisible();

  await app.change({ network: "cloud" });
  await page.goto("/feedback");
  await expect(page.getByRole("heading", { name: /connect/i })).toBeVisible();
  await page.goto("/logout");
  await expect(page).toHaveURL("/landing");
  await page.goto("/content/quillmar/lounges/lantern");
  await expect(page.getByRole("heading", { name: "Ships Featuring Lantern Lounge" })).toBeVisible();
  await expect(page.getByText("Deck 11, forward")).toBeHidden();
});

test("keeps a page visible while its content reloads", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.signIn();
  const resumeApp = async (type: string) => {
    const searches = async () => (await app.requests("/anchor/api/search")).filter(({ query }) => query.t === type);
    const { length } = await searches();
    await app.answer({ path: `t=${type}`, hold: true });
    await app.pass(130_000);
    // The clock jumps forward faster than the servers respond, so the app may briefly consider the network lost.
    const resumeAndCountSearches = async () => {
      await app.emit("App", "resume");
      return (await searches()).length;
    };
    await expect.poll(resumeAndCountSearches).toBeGreaterThan(length);
  };

  await page.goto("/info-faqs");
  await page.getByRole("button", { name: "Frequently asked" }).click();
  await page.getByRole("button", { name: "On board" }).click();
  const question = page.getByRole("heading", { name: "How do I pay?" });
  await expect(question).toBeVisible();
  await resumeApp("faq");
  await expect(question).toBeVisible();
  await app.release();

  await page.goto("/atYourService");
  const bar = page.getByRole("link", { name: "Skerry Bar, Drinks for the pool" });
  await expect(bar).toBeVisible();
  await resumeApp("venues");
  await bar.click({ trial: true });
  await app.release();
  await bar.click();
  const drink = page.getByRole("link", { name: "Iced Tea with Mint" });
  await expect(drink).toBeVisible();
  await resumeApp("venues");
  await expect(drink).toBeVisible();
  await app.release();
});
