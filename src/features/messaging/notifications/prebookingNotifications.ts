import { DateTime, type Zone } from "luxon";
import type { ExistingNotification, NotificationData } from "#native/notifications/ExistingNotification";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import type { CruiseBooking } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";
import { buildNotificationSchedule, isUpcomingTrigger } from "./notificationRules";

/** Time relative to a date: `days` later, at `time` ("HH:mm"). */
interface PrebookingTiming {
  days?: number;
  time?: string;
}

/** Notification from the cruise line, shown at a set time before or during the voyage. */
export interface PrebookingMessage extends PrebookingTiming {
  /** Date that `days` and `time` refer to: "DATE", "EMBARKATION" or "DISEMBARKATION". */
  from?: string;
  /** ISO date, used if `from` is "DATE". */
  date?: string;
  title?: string;
  message?: string;
  /** Route or URL that opens when the guest taps the notification. */
  link?: string;
}
export type PrebookingRecord = ContentRecord<PrebookingMessage>;

const parseIntOrZero = (text?: string) => Number.parseInt(text ?? "", 10) || 0;

/**
 * Returns the time of a notification in the given zone. Ship time is represented as UTC. The result is invalid if the
 * date can't be parsed.
 */
function resolveScheduleDate(date: string | undefined, { days, time }: PrebookingTiming, zone: Zone): DateTime {
  const [hour, minute] = time?.includes(":") ? time.split(":") : [];
  return DateTime.fromISO(date ?? "", { zone })
    .startOf("day")
    .plus({ days: Number(days) || 0 })
    .set({ hour: parseIntOrZero(hour), minute: parseIntOrZero(minute) });
}

const getNotificationTime = (data: NotificationData & PrebookingTiming, now: DateTime) =>
  resolveScheduleDate(data.date as string | undefined, data, now.zone);

/** Returns the number of full minutes until the notification, or `undefined` if the time has passed or is invalid. */
function getReminderTrigger({ data }: Pick<ExistingNotification, "data">, now: DateTime) {
  const minutes = data ? Math.floor(getNotificationTime(data, now).diff(now).as("minutes")) : Number.NaN;
  return minutes >= 0 ? { in: minutes, unit: "minute" as const } : undefined;
}

function getReferenceDate({ from, date }: PrebookingMessage, { sailDate, disembarkationDate }: CruiseBooking) {
  if (from === "DATE") return date;
  if (from === "EMBARKATION") return sailDate;
  return from === "DISEMBARKATION" ? disembarkationDate : undefined;
}

/**
 * Builds the notification, or returns `undefined` if its time is invalid or it is too late to schedule it. If the
 * notification is already scheduled, `scheduledData` is its data, and it keeps its scheduled time.
 */
function buildPrebookingNotification(
  { id: scheduleId, data: message }: PrebookingRecord,
  booking: CruiseBooking,
  now: DateTime,
  scheduledData?: NotificationData,
): Omit<LocalNotification, "id"> | undefined {
  const { days, time, link, title } = message;
  const data = {
    reminderType: "prebooking" as const,
    booking: booking.bookingNumber,
    // Bookings have dates like "20260510", but messages have dates like "2026-05-10". Store only the first format.
    date: getReferenceDate(message, booking)?.replaceAll("-", ""),
    scheduleId,
    destination: link,
    days,
    time,
  };
  const trigger = getReminderTrigger({ data: scheduledData ?? data }, now);
  if (!trigger || !isUpcomingTrigger(trigger)) return undefined;
  return { title, text: message.message, data, trigger, schedule: buildNotificationSchedule(trigger.in) };
}

const belongsToBooking =
  ({ bookingNumber }: CruiseBooking) =>
  ({ data }: ExistingNotification) =>
    data?.booking === bookingNumber;

/** Returns the cruise line's notifications for a booking that haven't been scheduled yet. */
export function prebookingAdditions(
  entries: readonly PrebookingRecord[],
  pendingNotifications: readonly ExistingNotification[],
  booking: CruiseBooking,
  now: DateTime,
  getNextId: () => number,
): LocalNotification[] {
  const scheduledIds = pendingNotifications.filter(belongsToBooking(booking)).map(({ data }) => data?.scheduleId);
  return entries
    .filter(({ id }) => !scheduledIds.includes(id))
    .flatMap((entry) => buildPrebookingNotification(entry, booking, now) ?? [])
    .map((notification) => ({ ...notification, id: getNextId() }));
}

/**
 * Returns the scheduled notifications with their current text. If the cruise line has changed a notification's time,
 * this update keeps the old time, but stores the new one in the notification's data. The next update uses it.
 */
export const prebookingUpdates = (
  entries: readonly PrebookingRecord[],
  pendingNotifications: readonly ExistingNotification[],
  booking: CruiseBooking,
  now: DateTime,
): LocalNotification[] =>
  pendingNotifications.filter(belongsToBooking(booking)).flatMap(({ id, data }) => {
    const entry = entries.find((candidate) => candidate.id === data?.scheduleId);
    const notification = entry && buildPrebookingNotification(entry, booking, now, data);
    return notification ? { ...notification, id } : [];
  });

/**
 * Returns the ids of the cruise line's notifications that must be cancelled, because they belong to another booking,
 * are no longer published, or are in the past.
 */
export const staleReminderIds = (
  entries: readonly PrebookingRecord[],
  pendingNotifications: readonly ExistingNotification[],
  booking: CruiseBooking,
  now: DateTime,
) =>
  pendingNotifications
    .filter(
      (notification) =>
        !belongsToBooking(booking)(notification) ||
        !entries.some(({ id }) => id === notification.data?.scheduleId) ||
        getNotificationTime(notification.data ?? {}, now) < now,
    )
    .map(({ id }) => id);
