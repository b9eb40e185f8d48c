import type { Action } from "@reduxjs/toolkit";
import { NEVER, of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutComplete, logoutSuccess } from "#state/actions/account";
import { diningReservationFailure, diningReservationSuccessOffship } from "#state/actions/dining";
import { populateUserSchedule } from "#state/actions/events";
import { shorexReservationFailure, shorexReservationSuccessOnship } from "#state/actions/excursions";
import { updateFeatureFlag } from "#state/actions/featureFlags";
import { fcmTopicSubscribe } from "#state/actions/notifications";
import { updateActiveShip } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import phoneScript from "../../../../simulator/phone.js?raw";
import {
  addNotificationsDestination,
  fcmCheckSubscriptions,
  fcmMessageReceivedSuccess,
  type PushMessage,
  refreshPrebookingNotifications,
  removeNotificationDestination,
} from "../actions";
import { setChatNotified, startChatNotification } from "../chat/actions";
import { epics } from "../epics";
import { reducers } from "../reducers";

interface Phone {
  calls: { plugin: string; method: string; options?: unknown }[];
}

function simulatePhone(phonePlatform: "ios" | "android") {
  Object.assign(window, { phonePlatform });
  new Function(phoneScript)();
  return (window as unknown as { phone: Phone }).phone;
}

function runEpics(change: { [Key in keyof RootState]?: Partial<RootState[Key]> } = {}) {
  let lastId = 0;
  const dependencies = {
    anchorSearch,
    clearLocalNotification: vi.fn(),
    generateNumericalId: () => ++lastId,
    getContentJson: vi.fn(() => of({ results: [] })),
    getIntl: () => intl,
    logEvent: vi.fn(),
    scheduleLocalNotification: vi.fn(async () => {}),
    updateBadge: vi.fn(),
    updateScheduledNotifications: vi.fn(),
  };
  const driven = createEpicTestStore(epics, dependencies);
  driven.setState((state) => {
    const slices = Object.entries(change).map(([key, value]) => [key, { ...state[key as "app"], ...value }]);
    return { ...state, ...Object.fromEntries(slices) };
  });
  const act = async (action: Action) => {
    const before = driven.emitted.length;
    driven.dispatch(action);
    await vi.dynamicImportSettled();
    return driven.emitted.slice(before).map(([, emitted]) => emitted);
  };
  return { ...driven, ...dependencies, act };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
  delete window.Capacitor;
});

const booked = { sailDate: "20260510", disembarkationDate: "20260517", bookingNumber: "B", shipCode: "QP" };
const restaurants = {
  KELVO: { restaurantKey: "KELVO", brendockId: "K", name: "Kelvo", display: true, additionalLocationCodes: [] },
} as never;

test.each<[string, Action, "SHIP" | "CLOUD", [text: string, destination: string] | undefined]>([
  [
    "a confirmed dining reservation",
    diningReservationSuccessOffship({ restaurantCode: "K" }),
    "CLOUD",
    ["Your dining reservation at Kelvo is confirmed!", "/dining/KELVO"],
  ],
  [
    "a rejected dining reservation",
    diningReservationFailure({ restaurantCode: "K" }),
    "CLOUD",
    ["Full tonight", "/dining/KELVO"],
  ],
  [
    "a dining reservation that was rejected on board (none)",
    diningReservationFailure({ restaurantCode: "K" }),
    "SHIP",
    undefined,
  ],
  [
    "a confirmed excursion booking",
    shorexReservationSuccessOnship({ departureID: 7 }),
    "SHIP",
    ["Your tour is confirmed!", "/shorex/7"],
  ],
  [
    "a rejected excursion booking",
    shorexReservationFailure({}),
    "CLOUD",
    [appMessages.excursionBookingGenericError.defaultMessage, "/shorex"],
  ],
])("shows the right notification for %s", async (_name, action, network, expected) => {
  const { act, scheduleLocalNotification } = runEpics({
    app: { network, dining: { ...initialState.app.dining, errors: [{ id: "", defaultMessage: "Full tonight" }] } },
    cruise: { restaurants },
  });
  const emitted = await act(action);
  const [text, destination] = expected ?? [];
  const notification = { id: 1, text, data: { destination } };
  if (expected)
    expect(scheduleLocalNotification).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(notification));
  else expect(scheduleLocalNotification).not.toHaveBeenCalled();
  const remembered = emitted.filter(({ type }) => type === "ADD_NOTIFICATION_DESTINATION");
  expect(remembered).toEqual(expected ? [{ type: "ADD_NOTIFICATION_DESTINATION", id: 1, destination }] : []);
});

test("notifies the guest only once about the same unread chat messages", async () => {
  simulatePhone("ios");
  const { act, scheduleLocalNotification, setState, updateBadge } = runEpics();
  const setChatFlag = (CHAT: boolean) =>
    setState((state) => ({ ...state, app: { ...state.app, featureFlags: { ...state.app.featureFlags, CHAT } } }));
  setChatFlag(true);
  const countNotifications = async (unread: number) => {
    setState((state) => ({
      ...state,
      chat: { ...state.chat, conversations: { ...state.chat.conversations, unreadCountMap: { C: unread } } },
    }));
    scheduleLocalNotification.mockClear();
    await act(startChatNotification());
    return scheduleLocalNotification.mock.calls.length;
  };
  expect([
    await countNotifications(3),
    await countNotifications(3),
    await countNotifications(5),
    await countNotifications(1),
  ]).toEqual([1, 0, 1, 0]);
  // The guest has read all messages and leaves the app.
  await act(setChatNotified(null, 0));
  expect(await countNotifications(1)).toBe(1);
  await act(logoutComplete());
  expect(await countNotifications(1)).toBe(1);
  simulatePhone("android");
  expect(await countNotifications(9)).toBe(0);
  simulatePhone("ios");
  setChatFlag(false);
  expect(await countNotifications(12)).toBe(0);
  expect(updateBadge.mock.calls).toEqual([[0], [3], [5], [1], [9], [0]]);
});

test("updates the phone's reminders when the guest's schedule changes", async () => {
  simulatePhone("ios");
  const { act, emitted, getContentJson, updateScheduledNotifications } = runEpics({
    account: { cruiseBookings: [booked] },
    ship: { time: { shipTimeMillis: Date.parse("2026-05-12"), shipTimeZoneOffset: 0 } },
  });
  const held = [{ id: 4, data: { destination: "/events/" } }];
  updateScheduledNotifications.mockReturnValue(of(held));
  expect(await act(populateUserSchedule([]))).toEqual([
    { type: "START_WAITING_FOR", name: "UPDATE_SCHEDULE_NOTIFICATIONS" },
    addNotificationsDestination(held),
    { type: "DONE_WAITING_FOR", name: "UPDATE_SCHEDULE_NOTIFICATIONS" },
  ]);
  updateScheduledNotifications.mockReturnValue(throwError(() => new Error("no time")));
  expect((await act(populateUserSchedule([])))[1]?.type).toBe("error/epicError");
  // If the guest signs out during an update, the update must not report the previous guest's notifications.
  updateScheduledNotifications.mockReturnValue(NEVER);
  await act(populateUserSchedule([]));
  expect((await act(logoutComplete())).map(({ type }) => type)).toEqual(["DONE_WAITING_FOR"]);

  await act(refreshPrebookingNotifications());
  await vi.advanceTimersByTimeAsync(2.5 * 3_600_000);
  expect(getContentJson).toHaveBeenCalledTimes(3);
  await act(logoutSuccess());
  const count = emitted.length;
  await vi.advanceTimersByTimeAsync(2 * 3_600_000);
  expect(emitted).toHaveLength(count);
});

const createCampaignData = (defaultAction: object) => ({
  itbl: JSON.stringify({ campaignId: 5, templateId: 6, messageId: "m", defaultAction }),
});
const pushOpenAction = { type: "ITERABLE_TRACK_PUSH_OPEN", payload: { campaignId: 5, templateId: 6, messageId: "m" } };
const expectRouterPush = (path: string) =>
  expect.objectContaining({ payload: expect.objectContaining({ method: "push", args: [path, undefined] }) });

test.each<[string, PushMessage, unknown[]]>([
  [
    "that was tapped on Android and has no text",
    { tap: "foreground", data: { destination: "/inbox" } },
    [expectRouterPush("/inbox")],
  ],
  [
    "that was tapped and links to another server",
    { title: "A", tap: "foreground", data: { destination: "//elsewhere.example" } },
    [expectRouterPush("/elsewhere.example")],
  ],
  [
    "from a campaign that opens a page",
    { title: "A", tap: "foreground", data: createCampaignData({ type: "openUrl", data: "/inbox" }) },
    [pushOpenAction, expectRouterPush("/inbox")],
  ],
  [
    "from a campaign that only opens the app",
    { title: "A", tap: "foreground", data: createCampaignData({ type: "openApp" }) },
    [pushOpenAction],
  ],
  [
    "whose link was already opened by a local notification",
    {
      messageType: "notification",
      tap: "local",
      data: { ...createCampaignData({ type: "/inbox" }), destination: "/inbox" },
    },
    [pushOpenAction],
  ],
  [
    "that iOS has already shown",
    { id: 8, title: "A", data: { aps: { alert: {} }, destination: "/inbox" } },
    [{ type: "ADD_NOTIFICATION_DESTINATION", id: 8, destination: "/inbox" }],
  ],
  [
    "that contains only data",
    { messageType: "data", data: {} },
    [expect.objectContaining({ message: "Data Push Message Recieved" })],
  ],
  ["that was already handled", { title: "A", data: { dataProcessed: true } }, []],
  ["without text", { messageType: "notification" }, []],
])("handles a push message %s", async (_name, message, expected) => {
  simulatePhone("ios");
  const { act, scheduleLocalNotification } = runEpics({ app: { featureFlags: { FCM_PUSH_NOTIFICATION: true } } });
  expect(await act(fcmMessageReceivedSuccess(message))).toEqual(expected);
  expect(scheduleLocalNotification).not.toHaveBeenCalled();
});

test("shows a push message while the app is open, even if its data is invalid", async () => {
  simulatePhone("ios");
  const { act, scheduleLocalNotification, setState } = runEpics({
    app: { featureFlags: { FCM_PUSH_NOTIFICATION: true } },
  });
  await act(fcmMessageReceivedSuccess({ title: "A", body: "B", data: '{"destination":"/events/"}' }));
  const data = { destination: "/events/", dataProcessed: true };
  expect(scheduleLocalNotification).toHaveBeenLastCalledWith(expect.objectContaining({ title: "A", text: "B", data }));
  await act(fcmMessageReceivedSuccess({ title: "A", data: "{" }));
  expect(scheduleLocalNotification).toHaveBeenCalledTimes(2);
  setState((state) => ({ ...state, app: { ...state.app, featureFlags: {} } }));
  await act(fcmMessageReceivedSuccess({ title: "A" }));
  expect(scheduleLocalNotification).toHaveBeenCalledTimes(2);
});

test("subscribes the phone to push topics only while push messages are enabled", async () => {
  const { calls } = simulatePhone("android");
  const { act, setState } = runEpics({ app: { featureFlags: { FCM_PUSH_NOTIFICATION: true } } });
  await act(fcmCheckSubscriptions());
  await act(fcmTopicSubscribe("DECK"));
  await act(updateFeatureFlag("CHAT", false));
  setState((state) => ({ ...state, app: { ...state.app, featureFlags: {} } }));
  await act(updateFeatureFlag("FCM_PUSH_NOTIFICATION", false));
  expect(calls.map(({ method, options }) => [method, options])).toEqual([
    ["subscribeToTopic", { topic: "TEST" }],
    ["subscribeToTopic", { topic: "DECK" }],
    ["unsubscribeFromTopic", { topic: "TEST" }],
  ]);
});

test("keeps a notification's link until the notification is tapped or the ship changes", () => {
  const add = addNotificationsDestination([
    { id: 1, data: { destination: "/a" } },
    { id: 2, data: { destination: "/b" } },
    { id: 3 },
  ]);
  const destinations = [add, removeNotificationDestination(1)].reduce(reducers.account.notifications, {});
  expect(destinations).toEqual({ 2: "/b" });
  expect(reducers.account.notifications(destinations, updateActiveShip({ code: "QP" }))).toEqual({});
});
