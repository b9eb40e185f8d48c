import { type App, expect, test } from "./app";

/** Returns the notifications that are scheduled on the phone. */
const getPendingNotifications = ({ page }: App) =>
  page.evaluate(async () => {
    interface LocalNotifications {
      getPending(): Promise<{ notifications: { title: string; schedule: { at: string } }[] }>;
    }
    const plugin = window.Capacitor?.Plugins?.LocalNotifications as LocalNotifications;
    const { notifications } = await plugin.getPending();
    return notifications.map(({ title, schedule }) => ({ title, at: Date.parse(schedule.at) }));
  });

/** Returns the times of the scheduled notifications, keyed by title, in the ship's local time, e.g. "13:30". */
async function getReminderTimes(app: App) {
  const shipClock = (at: number) => new Date(Math.round(at / 60_000) * 60_000 - 8 * 3_600_000);
  return Object.fromEntries(
    (await getPendingNotifications(app)).map(({ title, at }) => [title, shipClock(at).toISOString().slice(11, 16)]),
  );
}

const message = {
  active: true,
  from: "DATE",
  date: "2026-03-10",
  title: "Your table waits",
  link: "/account/bookings",
};
const createMessageRule = (time: string) => ({
  path: "t=notifications",
  body: { results: [{ id: "table", data: { ...message, time, message: "See your bookings." } }] },
});

test("reminds the guest of the day's plans until they sign out", async ({ app, page }) => {
  await app.open({ scenario: "onboard", phone: "ios" });
  await app.answer(createMessageRule("10:05"));
  await app.signIn();
  const plans = { "Totems and Tideflats Walk": "12:00", "Sail-away with the Quartet": "16:45" };
  await expect.poll(() => getReminderTimes(app)).toMatchObject({ ...plans, "Your table waits": expect.any(String) });

  const due = (await getPendingNotifications(app)).find(({ title }) => title === "Your table waits")?.at ?? 0;
  await app.pass(due - (await page.evaluate(() => Date.now())));
  await page.getByRole("button", { name: "Your table waits" }).click();
  await expect(page).toHaveURL("/account/bookings");

  const push = { notification: { title: "Whales ahead", body: "On the port side." } };
  await app.emit("FirebaseMessaging", "notificationReceived", push);

  // The guest switches to a later departure of the excursion.
  const excursion = { name: "Kayaks", dateDprt: "2026-03-10", timeDprt: "15:00", idTourDprt: 9 };
  const bookedUsers = [app.guests[0]?.principal];
  const day = { schedule: [{ type: "SHOREX", data: [{ ...excursion, bookedUsers }] }] };
  await app.answer({ path: "/schedule", body: [day], times: 1 });
  await app.emit("App", "resume");
  await expect.poll(() => getReminderTimes(app)).toEqual({ Kayaks: "13:30" });
  // Showing a push message must not delete a reminder.
  await app.emit("FirebaseMessaging", "notificationReceived", push);
  await expect(page.getByRole("button", { name: "Whales ahead" })).toHaveCount(2);
  expect(await getReminderTimes(app)).toEqual({ Kayaks: "13:30" });

  // A response that arrives after the guest has signed out must not restore the reminders.
  await app.answer({ path: "/schedule", hold: true });
  await app.pass(6000);
  await app.emit("App", "resume");
  await app.emit("App", "appUrlOpen", { url: "guest:///logout" });
  await expect(page).toHaveURL("/landing");
  await app.release();
  await app.pass(5000);
  expect(await getReminderTimes(app)).toEqual({});
  expect(await page.evaluate(() => localStorage.getItem("root/account/notifications"))).toBe("{}");
});

test("a tap on a push message opens the linked page, even if the app was closed", async ({ app, page }) => {
  await app.open({ scenario: "precruise", phone: "android" });
  await app.signIn();
  const notification = { id: 5, title: "Your ship is ready", body: "See when you sail." };
  const received = { ...notification, data: { destination: "/account/bookings" } };
  await app.emit("FirebaseMessaging", "notificationReceived", { notification: received });
  await page.getByRole("button", { name: "Your ship is ready" }).click();
  await expect(page).toHaveURL("/account/bookings");

  await page.addInitScript(() =>
    document.addEventListener("DOMContentLoaded", () => {
      const tapped = { id: 6, extra: { destination: "/account/bookings" } };
      window.phone.emit("LocalNotifications", "localNotificationActionPerformed", {
        actionId: "tap",
        notification: tapped,
      });
    }),
  );
  await page.goto("/");
  await expect(page).toHaveURL("/account/bookings");
  await page.goBack();
  await expect(page).toHaveURL("/");
});
