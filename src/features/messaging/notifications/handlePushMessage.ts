import type { Action } from "@reduxjs/toolkit";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { isPlainRecord } from "#core/isPlainRecord";
import { logFcm } from "#core/loggers";
import { bridgeCore } from "#native/bridge";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import type { EpicDependencies } from "#net/EpicDependencies";
import { addNotificationDestination } from "#state/actions/notifications";
import { routerPush } from "#state/actions/router";
import { iterableTrackPushOpen, type PushMessage } from "../actions";

/** Data that the marketing service adds to its push messages, in the field `itbl`. */
interface Campaign {
  campaignId?: number;
  templateId?: unknown;
  messageId?: string;
  defaultAction?: { type?: string; data?: string } | null;
}

/** Returns `value` if it is an object, or parses it if it is a JSON string. Logs `failure` if neither is possible. */
function parseRecord(value: unknown, failure: string): Record<string, unknown> | undefined {
  if (typeof value !== "string") return isPlainRecord(value) ? value : undefined;
  try {
    const record = JSON.parse(value);
    if (isPlainRecord(record)) return record;
    logFcm(failure, value);
  } catch (error) {
    logFcm(`${failure}${(error as Error).message}`);
  }
  return undefined;
}

function getCampaignDestination({ defaultAction }: Campaign) {
  const { type = "", data } = defaultAction ?? {};
  if (type === "openUrl") return data;
  return /^(https?:\/\/|\/)/.test(type) ? type : undefined;
}

function openDestination(destination: unknown): Action[] {
  if (typeof destination !== "string") return [];
  if (destination.startsWith("/")) return [routerPush(destination)];
  if (ABSOLUTE_URL_PATTERN.test(destination)) openInAppBrowserUrl(destination);
  return [];
}

type NotificationDependencies = Pick<EpicDependencies, "generateNumericalId" | "scheduleLocalNotification">;

/** Shows a notification for a push message that arrives while the app is open, unless the guest can already see it. */
function showPushMessage(
  message: PushMessage,
  data: Record<string, unknown>,
  destination: unknown,
  { generateNumericalId, scheduleLocalNotification }: NotificationDependencies,
): Action[] {
  // These fields may be in the message itself or in its data.
  const { dataProcessed, notification_foreground } = { ...data, ...message };
  // The app itself has created this notification from an earlier push message (see the end of this function).
  if (dataProcessed) {
    logFcm("Data Processed");
    return [];
  }
  // The phone shows this message itself, even while the app is open.
  if (notification_foreground === "true") {
    logFcm("notification_foreground");
    return [];
  }
  // iOS has already shown this message.
  if (bridgeCore.getPlatform() === "ios" && (data.aps as PushMessage["aps"])?.alert) {
    return message.id && destination ? [addNotificationDestination(message.id, String(destination))] : [];
  }

  const { aps, notification, image } = message;
  const text = message.text ?? message.body ?? aps?.alert?.body ?? notification?.body;
  const title = message.title ?? aps?.alert?.title ?? notification?.title;
  if (!text && !title) {
    logFcm("No text/body and title");
    return [];
  }
  scheduleLocalNotification({
    id: generateNumericalId(),
    title,
    text,
    attachments: image ? [image] : [],
    data: { ...data, destination, dataProcessed: true },
  });
  return [];
}

/** Opens the link of a tapped push message. Shows a notification if a push message arrives while the app is open. */
export function handlePushMessage(message: PushMessage, dependencies: NotificationDependencies): Action[] {
  const messageData = parseRecord(message.data, "Failed to parse message data: ");
  const campaign: Campaign | undefined = messageData?.itbl
    ? parseRecord(messageData.itbl, "Failed to parse itbl JSON: ")
    : undefined;
  const data: Record<string, unknown> = { ...messageData, ...campaign };
  const destination = campaign ? getCampaignDestination(campaign) : (message.destination ?? data.destination);

  if (message.tap) {
    const { campaignId, templateId, messageId } = campaign ?? {};
    return [
      ...(messageId ? [iterableTrackPushOpen({ campaignId, templateId, messageId })] : []),
      // If the guest tapped one of the app's own notifications, `handleLocalNotificationAction` opens the link.
      ...(message.tap === "local" ? [] : openDestination(destination)),
    ];
  }
  return showPushMessage(message, data, destination, dependencies);
}
