import { expect, test } from "vitest";
import { isNotificationTapped } from "../phone/notificationTaps";
import { getDestinationIfTapped } from "../phone/useInAppMessages";
import { isFooterHidden } from "./footer/AppFooter";

test.each([
  ["/registration", false],
  ["/registration/step/1", true],
  ["/checkin/travelDocumentMenu", true],
  ["/CheckIn", true],
  ["/checkins", false],
  ["/shorex", false],
  ["/shorex/12", true],
  ["/shorex/12/confirm", false],
  ["/bountiva/confirmation", true],
  ["/dining?virtualQueue", true],
])("the footer on %s", (path, isHidden) => {
  expect(isFooterHidden(new URL(path, "https://app.example"))).toBe(isHidden);
});

test.each([
  [{ url: "/spa", opened: "TRUE" }, "/spa"],
  [{ link: "/spa", foreground: "false" }, "/spa"],
  [{ extra: { destination: "/spa" }, actionId: "Tap" }, "/spa"],
  [{ link: "/spa", source: "click", foreground: true }, "/spa"],
  [{ link: "/spa", foreground: true }, undefined],
  [{ opened: true }, undefined],
])("the message %o leads to %s", (message, destination) => {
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
])("on %s the event %o was a tap: %s", (platform, event, expected) => {
  expect(isNotificationTapped(event, platform)).toBe(expected);
});
