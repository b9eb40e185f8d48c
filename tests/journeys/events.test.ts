import { expect, test } from "./app";

/** Feature flags that turn off the planner so that separate pages replace it. */
const PLANNER_OFF_FLAGS = { DAILY_PLANNER: false, DAILY_PLANNER_V2: false };

test("a guest can add activities to the itinerary and remove them", async ({ app, page }) => {
  await app.open({ scenario: "onboard" });
  await app.signIn();
  await page.getByRole("button", { name: "Itinerary", exact: true }).click();
  await expect(page.getByRole("heading", { name: "Totems and Tideflats Walk" })).toBeVisible();
  await expect(page.getByText("This event has been cancelled")).toBeVisible();

  await page.getByRole("tab", { name: "The Osprelle" }).click();
  await expect(page.getByRole("tab", { name: "Today" })).toHaveAttribute("aria-selected", "true");
  await expect(page.getByRole("heading", { name: "10:00 AM" })).toBeVisible();

  // The response takes a while, and the guest clicks again.
  await app.answer({ path: "/myEvent", hold: true, times: 1 });
  const add = page.getByRole("button", { name: "Add Salmon Three Ways to my itinerary" });
  await add.dblclick();
  await expect(add).toHaveAttribute("aria-disabled", "true");
  await app.release();
  await expect(page.getByText("Added to your itinerary!")).toBeVisible();
  expect(await app.requests("/myEvents")).toHaveLength(1);

  await page.getByRole("tab", { name: "My Itinerary" }).click();
  const options = page.getByRole("button", { name: "view Salmon Three Ways options" });
  const remove = async () => {
    await options.click();
    await page.getByRole("button", { name: "Remove from itinerary" }).dblclick();
    await page.getByRole("button", { name: "Remove from My Itinerary" }).click();
    await expect(options).toBeHidden();
  };
  const undo = page.getByRole("button", { name: "Undo" });
  await app.answer({ path: "/myEvent", method: "DELETE", status: 500, times: 1 });
  await remove();
  await expect(undo).toBeVisible();
  await app.pass(2500);
  await expect(page.getByText("There was a problem removing event in your itinerary")).toBeVisible();
  await expect(undo).toBeHidden();
  await expect(options).toBeVisible();

  await remove();
  await app.pass(2500);
  await expect.poll(async () => (await app.requests("/myEvents")).length).toBe(3);
  await undo.click();
  await expect(options).toBeVisible();

  // The toast must not cover the options in the drawer.
  await remove();
  await page.getByRole("tab", { name: "The Osprelle" }).click();
  await page.getByRole("button", { name: "filter: show all" }).click();
  await page.getByRole("radio", { name: "spa" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Close", exact: true }).click();
  await page.getByRole("tab", { name: "My Itinerary" }).click();

  // In the calendar, the guest can only select days of the voyage.
  await page.getByRole("button", { name: "Select Date" }).click();
  await expect(page.getByRole("button", { name: "March 7, 2026" })).toBeDisabled();
  await page.getByRole("button", { name: "March 11, 2026" }).click();
  await expect(page.getByText("Day 4 - Wed Mar 11 2026")).toBeVisible();
  await app.checkAccess();
  // The second click of a double-click must not reach the footer below the dialog.
  await page.getByRole("button", { name: "Select & close" }).dblclick();
  await expect(page.getByRole("dialog", { name: "Select date" })).toBeHidden();
  await expect(page.getByText("Wed, Mar 11, 2026 - In Port")).toBeVisible();

  await page.getByRole("button", { name: "View port info" }).click();
  await expect(page.getByRole("dialog").getByRole("heading", { level: 1 })).toBeVisible();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  // A click on the open tab must not forget the selected day.
  await page.getByRole("tab", { name: "My Itinerary" }).click();
  await page.getByRole("button", { name: "Home", exact: true }).click();
  await expect(page.getByRole("heading", { level: 1, name: /^Good / })).toBeVisible();
  await page.goBack();
  await expect(page.getByText("Wed, Mar 11, 2026 - In Port")).toBeVisible();
  await page.getByRole("button", { name: "Venue Hours" }).click();
  await expect(page.getByText("Open 24 hours")).toBeVisible();
  const day = page.getByRole("combobox", { name: "Select events date" });
  await expect(day).toHaveValue("2026-03-11");

  // Some home page tiles link to a separate page with opening hours.
  await page.goto("/hours");
  await expect(day).toHaveValue("2026-03-11");
  await expect(page.getByText("Open 24 hours")).toBeVisible();
});

test("removes only the guest's own copy of an event that a companion has also saved", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: "2026-03-10T16:30:00" });
  await app.signIn(app.guests.find(({ firstName }) => firstName === "Maris"));
  await page.goto("/events");
  await page.getByRole("button", { name: "Add Sail-away with the Quartet to my itinerary" }).click();
  await page.getByRole("button", { name: "view Sail-away with the Quartet options" }).click();
  await page.getByRole("button", { name: "Remove from itinerary" }).click();
  await page.getByRole("button", { name: "Remove from My Itinerary" }).click();
  await app.pass(2500);
  await expect.poll(() => app.requests("/myEvents")).toMatchObject([{ method: "POST" }, { status: 204 }]);
});

test("a guest on shore sees which events the ship has moved or cancelled", async ({ app, page }) => {
  await app.open({ scenario: "ashore", flags: { DAILY_PLANNER_V2: false } });
  await app.signIn();
  const open = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const programme = page.getByRole("tab", { name: "The Osprelle" });
  const saved = page.getByRole("heading", { name: "Sail-away with the Quartet" });
  const calledOff = page.getByRole("heading", { name: "Salmon Three Ways" });
  await open("Itinerary");
  await expect(saved).toBeVisible();
  await programme.click();
  await expect(calledOff).toBeVisible();

  await open("Home");
  const moved = { startTime: "2026-03-11T17:30:00", endTime: "2026-03-11T18:00:00" };
  await app.change({ events: { 2026031015: moved, 2026031004: { active: false } } });
  await app.pass(300_000);
  await open("Itinerary");
  await expect(saved).toBeHidden();
  await page.getByRole("tab", { name: "Day 4" }).click();
  await expect(saved).toBeVisible();
  await page.getByRole("tab", { name: "Today" }).click();
  await programme.click();
  await expect(page.getByRole("heading", { name: "Better Pictures with Your Phone" })).toBeVisible();
  await expect(calledOff).toBeHidden();

  // The second click of a double-click must not ask whether to remove the event.
  await page.getByRole("button", { name: "Add Better Pictures" }).click();
  await expect(page.getByText("Added to your itinerary!")).toBeInViewport();
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await expect(page.getByRole("dialog")).toBeHidden();
});

test("a guest can still save and remove events when the planner is turned off", async ({ app, page }) => {
  await app.open({ scenario: "onboard", flags: PLANNER_OFF_FLAGS, network: "cloud", reservations: "pending" });
  await app.signIn();
  await page.getByRole("button", { name: "Itinerary", exact: true }).click();

  // The ship has moved one event since the guest saved it, and cancelled another.
  const alerts = page.getByRole("button", { name: "Event change alert" });
  await expect(alerts).toHaveCount(2);
  await app.change({ reservations: "now" });
  await alerts.last().click();
  await expect(page.getByText("Please note that the location of this event has changed.")).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(alerts).toHaveCount(1);
  await expect(page.getByText("Lantern Lounge, Deck 11")).toHaveCount(2);
  await alerts.click();
  await page.getByRole("button", { name: "Remove from My Itinerary" }).click();
  await expect(alerts).toHaveCount(0);
  await page.getByRole("button", { name: "remove Totems and Tideflats Walk from my itinerary" }).click();
  await expect(page.getByRole("alertdialog", { name: "Alert" })).toBeVisible();
  await page.getByRole("button", { name: "OK" }).click();
  await page.getByRole("button", { name: "go to view all items in my itinerary" }).click();
  await expect(page.getByRole("heading", { name: "Today - Ketchikan, Alaska" })).toBeInViewport();
  await page.getByRole("button", { name: "go to itinerary day selection" }).click();
  await expect(page.getByText("Totems and Tideflats Walk").first()).toBeVisible();

  // While the guest is ashore, the app sends a request, and the ship confirms it later.
  await app.change({ reservations: "pending" });
  await page.getByRole("tab", { name: "events" }).click();
  const add = page.getByRole("button", { name: "add Salmon Three Ways to my itinerary" });
  await add.click();
  await expect(add).toBeDisabled();
  await app.change({ reservations: "confirmed" });
  await app.pass(30_000);
  await expect(page.getByRole("button", { name: "remove Salmon Three Ways from my itinerary" })).toBeVisible();
  await app.checkAccess();

  await app.answer({ path: "t=hours", status: 500, times: 1 });
  await page.getByRole("tab", { name: "hours" }).click();
  await expect.poll(async () => (await app.requests("/anchor/api/search")).at(-1)?.status).toBe(500);
  await app.pass(5000);
  await expect(page.getByRole("link", { name: "View Deck 5" }).first()).toBeVisible();

  // The ship moves another event while the guest looks at another tab.
  await app.change({ events: { 2026031015: { startTime: "2026-03-10T17:30:00" } } });
  await app.pass(120_000);
  await page.getByRole("tab", { name: "My Itinerary" }).click();
  await expect(alerts).toHaveCount(1);
});
