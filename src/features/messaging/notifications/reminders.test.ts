import { Settings } from "luxon";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import {
  cancelAllLocalNotifications,
  cancelLocalNotification,
  getLocalNotifications,
} from "#native/notifications/localNotifications";
import { scheduleLocalNotification } from "#native/notifications/scheduleLocalNotification";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { PartyMember, ScheduleItem } from "#state/types/account";
import phoneScript from "../../../../simulator/phone.js?raw";
import type { PrebookingMessage } from "./prebookingNotifications";
import { diningReminders, findMovedDiningNotifications } from "./reminders";
import { runInSequence } from "./runInSequence";
import { updateScheduledNotifications } from "./updateScheduledNotifications";

const HOUR_MS = 3_600_000;
const SHIP_OFFSET_MS = -8 * HOUR_MS;
const guest: PartyMember = {
  userID: "100",
  firstName: "Ada",
  lastName: "A",
  age: 40,
  estimatedDisembarkationDate: "2026-05-17",
};
const booking = { bookingNumber: "B1", shipCode: "QP", sailDate: "20260510", disembarkationDate: "20260517" };

interface Situation {
  schedule?: Record<string, ScheduleItem[]>;
  messages?: Record<string, PrebookingMessage>;
  bookingNumber?: string;
  age?: number;
  hasSurvey?: boolean;
  /** Whether the app has just started so that neither the itinerary nor the survey service is loaded. */
  isStarting?: boolean;
  /** Offset of the ship's clock from UTC. */
  offsetMs?: number;
}

/** Returns the app's state in the given situation. */
function createState({ schedule, messages = {}, age = 40, hasSurvey, isStarting, ...more }: Situation): RootState {
  const { account, app, cruise, ship } = initialState;
  const { bookingNumber = booking.bookingNumber, offsetMs = SHIP_OFFSET_MS } = more;
  const party = [{ ...guest, age }];
  const partyPrecruise = [...party, { ...guest, userID: "101" }];
  const notifications = Object.entries(messages).map(([id, data]) => ({ id, data: { ...data } }));
  return {
    ...initialState,
    account: {
      ...account,
      cruiseBookings: [{ ...booking, bookingNumber }],
      schedule: { ...account.schedule, ...schedule },
      user: { ...account.user, token: "t", principal: guest.userID, party, partyPrecruise },
    },
    app: {
      ...app,
      featureFlags: { MEDALLIA_SHOREX_SURVEY: !!hasSurvey },
      prebookingnotifications: { notifications: notifications as never },
    },
    cruise: {
      ...cruise,
      itinerary: isStarting
        ? []
        : [
            { date: "2026-05-13", portCode: "KTN", arrivalTime: "07:00", departureTime: "18:00" },
            { date: "2026-05-14", portCode: "JNU", arrivalTime: "00:00", departureTime: "18:00" },
          ],
      medallia: { initialized: !isStarting },
    },
    ship: { ...ship, time: { shipTimeMillis: Date.now(), shipTimeZoneOffset: offsetMs, deviceTimeMillis: Date.now() } },
  };
}

const runUpdate = (situation: Situation) =>
  runInSequence(() => updateScheduledNotifications(createState(situation), intl));

/**
 * Returns the id, title and time of each notification. The times are in the ship's time zone, eight hours behind UTC.
 */
const summarize = (notifications: LocalNotification[]) =>
  notifications
    .map(({ id, title, schedule }) => {
      const shownAt = new Date(new Date(schedule?.at ?? 0).getTime() + SHIP_OFFSET_MS).toISOString();
      return `${id} ${title} ${shownAt.slice(5, 16)}`;
    })
    .sort();

const createTour = (more: ScheduleItem = {}): ScheduleItem => ({
  idTourDprt: 7,
  name: "Kayaks",
  dateDprt: "2026-05-12",
  timeDprt: "10:00",
  duration: 2,
  bookedUsers: ["100"],
  ...more,
});
const createShow = (time: string, id = "E1", now: ScheduleItem["event"] = { id }): ScheduleItem => ({
  title: "Show",
  location: "Theater",
  startTime: `2026-05-12T${time}:00`,
  event: now,
});

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse("2026-05-12T04:00Z") - SHIP_OFFSET_MS, toFake: ["Date"] });
  Object.assign(window, { phonePlatform: "ios" });
  new Function(phoneScript)();
});
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
  delete window.Capacitor;
});

describe.each(["Pacific/Honolulu", "Pacific/Auckland"])("on a phone in the time zone %s", (zone) => {
  beforeEach(() => {
    process.env.TZ = zone;
    Settings.defaultZone = zone;
  });
  afterEach(() => {
    process.env.TZ = "UTC";
    Settings.defaultZone = "system";
  });

  test.each<[string, Situation, string[]]>([
    ["an excursion", { schedule: { SHOREX: [createTour()] } }, ["1 Kayaks 05-12T08:30"]],
    [
      "an excursion that starts when the ship arrives",
      { schedule: { SHOREX: [createTour({ timeDprt: undefined, dateDprt: "2026-05-13" })] } },
      ["1 Kayaks 05-13T05:30"],
    ],
    [
      "an excursion without a start time on a day that begins in port",
      { schedule: { SHOREX: [createTour({ timeDprt: undefined, dateDprt: "2026-05-14" })] } },
      ["1 Kayaks 05-14T08:00"],
    ],
    [
      "an excursion without a start time",
      { schedule: { SHOREX: [createTour({ timeDprt: undefined })] } },
      ["1 Kayaks 05-12T08:00"],
    ],
    [
      "an excursion without a fixed time, and its survey when the ship leaves",
      { schedule: { SHOREX: [createTour({ timeDprt: "00:07", dateDprt: "2026-05-13" })] }, hasSurvey: true },
      ["1 Kayaks 05-13T05:30", "2 Welcome back from your excursion 05-13T18:00"],
    ],
    [
      "an excursion for which the guest is on the waitlist",
      { schedule: { SHOREX: [createTour({ bookedUsers: [], waitingUsers: ["100"] })] }, hasSurvey: true },
      [],
    ],
    [
      "an excursion with a survey",
      { schedule: { SHOREX: [createTour()] }, hasSurvey: true },
      ["1 Kayaks 05-12T08:30", "2 Welcome back from your excursion 05-12T12:15"],
    ],
    [
      "a child's excursion, which has no survey",
      { schedule: { SHOREX: [createTour()] }, hasSurvey: true, age: 17 },
      ["1 Kayaks 05-12T08:30"],
    ],
    [
      "an excursion on the last day, which has no survey",
      { schedule: { SHOREX: [createTour({ dateDprt: "2026-05-17" })] }, hasSurvey: true },
      ["1 Kayaks 05-17T08:30"],
    ],
    ["a show", { schedule: { EVENT: [createShow("21:00")] } }, ["1 Show 05-12T20:45"]],
    [
      "a show with HTML in its title",
      { schedule: { EVENT: [{ ...createShow("21:00"), title: "Rock &amp; <b>Roll</b>" }] } },
      ["1 Rock & Roll 05-12T20:45"],
    ],
    [
      "a show without a title, followed by another show",
      { schedule: { EVENT: [{ ...createShow("21:00"), title: undefined }, createShow("22:00", "E2")] } },
      ["1  05-12T20:45", "2 Show 05-12T21:45"],
    ],
    ["a show whose reminder is already due", { schedule: { EVENT: [createShow("04:16")] } }, []],
    [
      "a dining reservation, which has no reminder for this brand",
      { schedule: { DINING: [{ id: 3, date: "2026-05-12", time: "19:00", passengers: ["100"] }] } },
      [],
    ],
    [
      "the cruise line's messages for the voyage",
      {
        messages: {
          past: { from: "EMBARKATION", days: 1, time: "10:00", title: "Past" },
          last: { from: "DISEMBARKATION", days: 0, time: "08:00", title: "Home" },
          fixed: { from: "DATE", date: "2026-05-12", time: "08:30", title: "Fixed" },
          untimed: { from: "DATE", date: "2026-05-14", time: "8", title: "Midnight" },
          unknown: { from: "BIRTHDAY", date: "2026-05-14", title: "Never" },
        },
      },
      ["1 Home 05-17T08:00", "2 Fixed 05-12T08:30", "3 Midnight 05-14T00:00"],
    ],
  ])("schedules the right notifications for %s", async (_name, situation, expected) => {
    expect(summarize(await runUpdate(situation))).toEqual(expected);
  });

  test("uses the phone's time zone for the cruise line's notifications before the voyage", async () => {
    vi.setSystemTime(new Date("2026-04-30T12:00Z"));
    const messages = { ready: { from: "EMBARKATION", days: -7, time: "10:00", title: "One week" } };
    const [notification] = await runUpdate({ messages });
    const shownAt = new Date(notification?.schedule?.at ?? 0);
    expect(shownAt.toLocaleString("sv", { timeZone: zone })).toBe("2026-05-03 10:00:00");
  });
});

test("reminders contain a description and a link", async () => {
  expect(await runUpdate({ schedule: { SHOREX: [createTour()], EVENT: [createShow("21:00")] } })).toMatchObject([
    {
      body: "Ready for your adventure ashore? You're scheduled to go on Kayaks today.",
      data: { destination: "/account/wallet/shorexticket/7" },
    },
    { body: "starts at 9:00 PM - Theater", data: { destination: "/events/" } },
  ]);
});

test.each<[string, Situation, Situation, string[]]>([
  [
    "the guest changes to another departure",
    { schedule: { SHOREX: [createTour()] } },
    { schedule: { SHOREX: [createTour({ idTourDprt: 8, timeDprt: "14:00" })] } },
    ["2 Kayaks 05-12T12:30"],
  ],
  [
    "an excursion with a survey is moved to a later time",
    { schedule: { SHOREX: [createTour()] }, hasSurvey: true },
    { schedule: { SHOREX: [createTour({ timeDprt: "15:00" })] }, hasSurvey: true },
    ["1 Kayaks 05-12T13:30", "2 Welcome back from your excursion 05-12T17:15"],
  ],
  [
    "an excursion is moved to an earlier time and its reminder is overdue",
    { schedule: { SHOREX: [createTour()] } },
    { schedule: { SHOREX: [createTour({ timeDprt: "05:00" })] } },
    [],
  ],
  [
    "the app has just started and the itinerary isn't loaded yet",
    { schedule: { SHOREX: [createTour({ timeDprt: undefined, dateDprt: "2026-05-13" })] }, hasSurvey: true },
    {
      schedule: { SHOREX: [createTour({ timeDprt: undefined, dateDprt: "2026-05-13" })] },
      hasSurvey: true,
      isStarting: true,
    },
    ["1 Kayaks 05-13T05:30", "2 Welcome back from your excursion 05-13T18:00"],
  ],
  [
    "the guest leaves an excursion that others in the party still attend",
    { schedule: { SHOREX: [createTour({ bookedUsers: ["100", "101"] })] } },
    { schedule: { SHOREX: [createTour({ bookedUsers: ["101"], waitingUsers: ["100"] })] } },
    [],
  ],
  [
    "the guest removes an event",
    { schedule: { EVENT: [createShow("21:00"), createShow("22:00", "E2")] } },
    { schedule: { EVENT: [createShow("21:00")] } },
    ["1 Show 05-12T20:45"],
  ],
  [
    "one event is cancelled and another one is moved to the next day",
    { schedule: { EVENT: [createShow("21:00"), createShow("22:00", "E2")] } },
    {
      schedule: {
        EVENT: [
          createShow("21:00", "E1", { id: "E1", active: false }),
          createShow("22:00", "E2", { id: "E2", startTime: "2026-05-13T15:00:00" }),
        ],
      },
    },
    ["2 Show 05-13T14:45"],
  ],
  [
    "the ship's clock is set forward by an hour",
    { schedule: { EVENT: [createShow("21:00")] } },
    { schedule: { EVENT: [createShow("21:00")] }, offsetMs: SHIP_OFFSET_MS + HOUR_MS },
    ["1 Show 05-12T19:45"],
  ],
  [
    "the cruise line changes one notification, removes one and adds one",
    {
      messages: {
        a: { from: "DATE", date: "2026-05-13", title: "A" },
        b: { from: "DATE", date: "2026-05-13", title: "B" },
      },
    },
    {
      messages: {
        a: { from: "DATE", date: "2026-05-13", title: "Z" },
        c: { from: "DATE", date: "2026-05-14", title: "C" },
      },
    },
    ["1 Z 05-13T00:00", "3 C 05-14T00:00"],
  ],
  [
    "the cruise line's notifications couldn't be loaded",
    { messages: { a: { from: "DATE", date: "2026-05-13", title: "A" } } },
    {},
    ["1 A 05-13T00:00"],
  ],
  [
    "the guest's next voyage changes",
    { messages: { a: { from: "DATE", date: "2026-05-13", title: "A" } } },
    { messages: { a: { from: "DATE", date: "2026-05-13", title: "A" } }, bookingNumber: "B2" },
    ["2 A 05-13T00:00"],
  ],
])("schedules the right notifications when %s", async (_name, before, after, expected) => {
  await runUpdate(before);
  expect(summarize(await runUpdate(after))).toEqual(expected);
  expect(summarize(await runUpdate(after))).toEqual(expected);
});

test("reminds the guest again if an excursion is delayed after its reminder was dismissed", async () => {
  await runUpdate({ schedule: { SHOREX: [createTour()] }, hasSurvey: true });
  cancelLocalNotification(1);
  const delayed = { schedule: { SHOREX: [createTour({ timeDprt: "15:00" })] }, hasSurvey: true };
  expect(summarize(await runUpdate(delayed))).toEqual([
    "2 Welcome back from your excursion 05-12T17:15",
    "3 Kayaks 05-12T13:30",
  ]);
});

test("updates an event's reminder when the ship moves the event to another place", async () => {
  await runUpdate({ schedule: { EVENT: [createShow("21:00")] } });
  const [reminder] = await runUpdate({
    schedule: { EVENT: [createShow("21:00", "E1", { id: "E1", location: "Lounge" })] },
  });
  expect(reminder?.body).toBe("starts at 9:00 PM - Lounge");
});

test("schedules each reminder only once when two updates overlap", async () => {
  const situation = { schedule: { SHOREX: [createTour()], EVENT: [createShow("21:00")] } };
  const [, held = []] = await Promise.all([runUpdate(situation), runUpdate(situation)]);
  expect(summarize(held)).toEqual(["1 Kayaks 05-12T08:30", "2 Show 05-12T20:45"]);

  await scheduleLocalNotification({ id: 9, title: "Booking Confirmed" });
  runUpdate({ schedule: { EVENT: [createShow("21:00"), createShow("22:00", "E2")] } });
  await runInSequence(cancelAllLocalNotifications);
  expect(await getLocalNotifications()).toEqual([]);
});

test("schedules reminders for the right time even if the phone sleeps during the update", async () => {
  const messages: Situation["messages"] = { a: { from: "DATE", date: "2026-05-12", time: "20:00", title: "A" } };
  await runUpdate({ schedule: { EVENT: [createShow("21:00")] }, messages });
  const state = createState({ schedule: { EVENT: [createShow("21:00"), createShow("22:00", "E2")] }, messages });
  const isDone = runInSequence(() => updateScheduledNotifications(state, intl));
  vi.setSystemTime(Date.now() + 8 * HOUR_MS);
  await isDone;
  expect(summarize(await getLocalNotifications())).toEqual([
    "1 Show 05-12T20:45",
    "2 A 05-12T20:00",
    "3 Show 05-12T21:45",
  ]);
});

test("keeps the scheduled notifications if the ship's time is unknown", async () => {
  await runUpdate({ schedule: { EVENT: [createShow("21:00")] } });
  const state = { ...createState({ schedule: {} }), ship: initialState.ship };
  await expect(updateScheduledNotifications(state, intl)).rejects.toThrow("ship's time");
  expect(summarize(await getLocalNotifications())).toEqual(["1 Show 05-12T20:45"]);
});

const createTable = (id: number, time: string, more: ScheduleItem = {}) => ({
  id,
  name: "Kelvo",
  date: "2026-05-12",
  time,
  mealPeriod: "DINNER",
  restaurantKey: "K",
  totalGuests: 2,
  passengers: ["100"],
  users: ["100"],
  ...more,
});

test("adds a morning reminder for the guest's first dining reservation of the day", () => {
  const state = createState({
    schedule: {
      DINING: [
        createTable(1, "21:00"),
        createTable(2, "19:00"),
        createTable(5, "08:30", { date: "2026-05-13" }),
        createTable(6, "18:00", { passengers: ["101"] }),
      ],
      XDINING: [createTable(3, "12:00", { status: "Waitlist" }), createTable(4, "20:00")],
    },
  });
  const reminders = diningReminders(state, [{ id: 9, data: { reservationId: "4" } }], intl);
  expect(reminders.map(({ text, data }) => [data.reservationId, data.notifyTime?.slice(11, 16), text])).toEqual([
    [2, "18:45", "Your dining reservation is at 7:00 PM"],
    [2, "09:00", "Your reservation at Kelvo is today at 7:00 PM for 2. Enjoy your dinner."],
    [1, "20:45", "Your dining reservation is at 9:00 PM"],
    [5, "08:15", "Your dining reservation is at 8:30 AM"],
  ]);
});

test("replaces both reminders for a dining reservation whose time has changed", () => {
  const createStateWithTables = (...DINING: ScheduleItem[]) => createState({ schedule: { DINING } });
  const before = createStateWithTables(createTable(1, "19:00"), createTable(2, "20:00", { date: "2026-05-13" }));
  const held = diningReminders(before, [], intl).map((reminder, index) => ({ ...reminder, id: index + 1 }));
  const findMovedIds = (...tables: ScheduleItem[]) =>
    findMovedDiningNotifications(createStateWithTables(...tables), held, intl).map(({ id }) => id);
  expect(findMovedIds(createTable(1, "19:00"), createTable(2, "20:00", { date: "2026-05-13" }))).toEqual([]);
  expect(findMovedIds(createTable(1, "21:00"), createTable(2, "20:00", { date: "2026-05-13" }))).toEqual([1, 2]);
});

test("adds a meal's missing reminder, even if its morning reminder is already scheduled", () => {
  const state = createState({ schedule: { DINING: [createTable(1, "20:30")] } });
  const morningReminder = { id: 2, data: { reservationId: 1, reminderType: "diningDaily" as const } };
  const reminders = diningReminders(state, [morningReminder], intl);
  expect(reminders.map(({ text }) => text)).toEqual(["Your dining reservation is at 8:30 PM"]);
});
