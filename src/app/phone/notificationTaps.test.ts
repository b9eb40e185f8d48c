import { expect, test } from "vitest";
import { getDestinationIfTapped } from "./getDestinationIfTapped";
import { isNotificationTapped } from "./notificationTaps";

test.each([
  [{ url: "/spa", opened: "TRUE" }, "/spa"],
  [{ link: "/spa", foreground: "false" }, "/spa"],
  [{ extra: { destination: "/spa" }, actionId: "Tap" }, "/spa"],
  [{ link: "/spa", source: "click", foreground: true }, "/spa"],
  [{ link: "/spa", foreground: true }, undefined],
  [{ opened: true }, undefined],
])("returns a message's link only if the guest tapped the message: %o, %s", (message, destination) => {
  expect(getDestinationIfTapped(message)).toBe(destination);
});

test.each([
  ["ios", { actionId: "default" }, true],
  ["ios", { actionId: "dismiss" }, false],
  ["ios", { notification: { extra: { tap: "TRUE" } } }, true],
  ["android", { notification: { extra: { actionType: "open" } } }, true],
  ["android", { notification: { extra: { actionType: "open", inApp: true } } }, false],
  ["android", { actionId: "tap", notification: { extra: { inApp: true } } }, true],
  ["web", { actionId: "tap" }, false],
])("checks whether a notification event is a tap: on %s, %o, %s", (platform, event, expected) => {
  expect(isNotificationTapped(event, platform)).toBe(expected);
});

test.each([
  { extra: { foreground: "true" } },
  { extra: { appInForeground: true } },
  { extra: { launchReason: "Foreground" } },
  { extra: { launch_reason: "foreground" } },
  { extra: { reason: "foreground" } },
  { extra: { trigger: "foreground" } },
  { extra: { notification_foreground: true } },
  { notification_foreground: true },
  { foreground: true },
  { data: { foreground: true } },
])("doesn't mistake the arrival of a notification on Android for a tap: %o", ({ extra, ...notification }) => {
  const openAction = { actionType: "open" };
  expect(isNotificationTapped({ notification: { extra: openAction } }, "android")).toBe(true);
  const event = { notification: { ...notification, extra: { ...extra, ...openAction } } };
  expect(isNotificationTapped(event, "android")).toBe(false);
});
