import type { DateTime } from "luxon";
import { isPlainRecord } from "#core/isPlainRecord";
import { NOTIFICATION_TYPES, type NotificationType } from "#core/kinds";
import { logApp } from "#core/loggers";
import { parseIsoUtc } from "#core/time";
import { getGiftStatus } from "#state/rules/gifts";
import type { InboxMessage } from "#state/types/chat";

/** Inbox message with the time at which it appears, in ship time. */
export type ShownInboxMessage = InboxMessage & { displayTime: string };

/** Message types that the inbox doesn't show. Chat messages and orders have their own pages. */
const HIDDEN_MESSAGE_TYPES: (NotificationType | undefined)[] = [
  undefined,
  NOTIFICATION_TYPES.CHAT,
  NOTIFICATION_TYPES.ORDER_READY,
];
const isInboxDisplayType = (type?: NotificationType) => !HIDDEN_MESSAGE_TYPES.includes(type);

/** Groups the messages by day, without changing their order. */
export function groupMessagesByDay(messages: readonly ShownInboxMessage[], now: DateTime, today: string) {
  const days = new Map<string, ShownInboxMessage[]>();
  for (const message of messages) {
    if (!isInboxDisplayType(message.type)) continue;
    const time = parseIsoUtc(message.displayTime);
    const day = time.hasSame(now, "day") ? today : time.toFormat("MMM d, yyyy");
    days.set(day, [...(days.get(day) ?? []), message]);
  }
  return [...days];
}

/** Parses the JSON object that is attached to a message. Returns `undefined` if it is invalid. */
export function parseAttachment({ id, attachment }: InboxMessage): Record<string, unknown> | undefined {
  if (!attachment) return undefined;
  try {
    const record = JSON.parse(String(attachment));
    if (isPlainRecord(record)) return record;
  } catch {
    // Invalid JSON is logged below, like any other value that isn't an object.
  }
  logApp("Failed to parse the attachment of an inbox message", id);
  return undefined;
}

/** Adds the gift's id and status to a message about a gift. */
export function addOfferStatus(message: ShownInboxMessage, now: DateTime) {
  const { offerId, expirationDate } =
    (message.type === NOTIFICATION_TYPES.MARKETING_OFFER && parseAttachment(message)) || {};
  if (!offerId) return message;
  return { ...message, offerId, status: getGiftStatus(String(expirationDate), now) };
}
