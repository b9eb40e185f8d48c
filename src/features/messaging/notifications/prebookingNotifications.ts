import { DateTime, type Zone } from "luxon";
import type { ExistingNotification, NotificationData } from "#native/notifications/ExistingNotification";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import type { CruiseBooking } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";
import { buildNotificationSchedule, isUpcomingTrigger } from "./notificationRules";

/** A time that counts from a day: `days` later, at "HH:mm". */
interface PrebookingTiming {
  days?: number;
  time?: string;
}

/** What the editors have the phone say at a time of the guest's voyage. */
export interface PrebookingMessage extends PrebookingTiming {
  /** DATE, EMBARKATION or DISEMBARKATION */
  from?: string;
  /** ISO date */
  date?: string;
  title?: string;
  message?: string;
  /** A route or web address. */
  link?: string;
}
export type PrebookingRecord = ContentRecord<PrebookingMessage>;

const parseIntOrZero = (text?: string) => Number.parseInt(text ?? "", 10) || 0;

/** The zone says whose clock counts; the ship's is carried in UTC. Invalid when the date can't be read. */
function resolveScheduleDate(date: string | undefined, { days, time }: PrebookingTiming, zone: Zone): DateTime {
  const [hour, minute] = time?.includes(":") ? time.split(":") : [];
  return DateTime.fromISO(date ?? "", { zone })
    .startOf("day")
    .plus({ days: Number(days) || 0 })
    .set({ hour: parseIntOrZero(hour), minute: parseIntOrZero(minute) });
}

const getNotificationTime = (data: NotificationData & PrebookingTiming, now: DateTime) =>
  resolveScheduleDate(data.date as string | undefined, data, now.zone);

/** The whole minutes that are left; nothing when the time is over or can't be read. */
function getReminderTrigger({ data }: Pick<ExistingNotification, "data">, now: DateTime) {
  const minutes = data ? Math.floor(getNotificationTime(data, now).diff(now).as("minutes")) : Number.NaN;
  return minutes >= 0 ? { in: minutes, unit: "minute" as const } : undefined;
}

function getReferenceDate({ from, date }: PrebookingMessage, { sailDate, disembarkationDate }: CruiseBooking) {
  if (from === "DATE") return date;
  if (from === "EMBARKATION") return sailDate;
  return from === "DISEMBARKATION" ? disembarkationDate : undefined;
}

/** Without `timeSource`, the time of the notification is taken from the message. */
function buildPrebookingNotification(
  { id: scheduleId, data: message }: PrebookingRecord,
  booking: CruiseBooking,
  now: DateTime,
  timeSource?: NotificationData,
): Omit<LocalNotification, "id"> | undefined {
  const { days, time, link, title } = message;
  const data = {
    reminderType: "prebooking" as const,
    booking: booking.bookingNumber,
    date: getReferenceDate(message, booking)?.replaceAll("-", ""),
    scheduleId,
    destination: link,
    days,
    time,
  };
  const trigger = getReminderTrigger({ data: timeSource ?? data }, now);
  if (!trigger || !isUpcomingTrigger(trigger)) return undefined;
  return { title, text: message.message, data, trigger, schedule: buildNotificationSchedule(trigger.in) };
}

const belongsToBooking =
  ({ bookingNumber }: CruiseBooking) =>
  ({ data }: ExistingNotification) =>
    data?.booking === bookingNumber;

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

/** What the editors have changed shows under the same id; a new time counts from the next run on. */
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

/** Of another booking, no longer published, or over. */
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
