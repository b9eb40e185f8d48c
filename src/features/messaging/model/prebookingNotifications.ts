import { DateTime, type Zone } from "luxon";
import type { HeldNotification, NotificationData } from "#native/HeldNotification";
import type { LocalNotification } from "#native/LocalNotification";
import type { CruiseBooking } from "#state/shapes/account";
import type { ContentRecord } from "#state/shapes/content";
import { isStillToCome, scheduleIn } from "./HeldNotification";

/** A time that counts from a day: `days` later, at "HH:mm". */
interface Timing {
  days?: number;
  time?: string;
}

/** What the editors have the phone say at a time of the guest's voyage. */
export interface PrebookingMessage extends Timing {
  /** DATE, EMBARKATION or DISEMBARKATION */
  from?: string;
  /** ISO date */
  date?: string;
  title?: string;
  message?: string;
  /** A route or web address. */
  link?: string;
}
export type PrebookingEntry = ContentRecord<PrebookingMessage>;

const numberOf = (text?: string) => Number.parseInt(text ?? "", 10) || 0;

/** The zone says whose clock counts; the ship's is carried in UTC. Invalid when the date can't be read. */
function resolveScheduleDate(date: string | undefined, { days, time }: Timing, zone: Zone): DateTime {
  const [hour, minute] = time?.includes(":") ? time.split(":") : [];
  return DateTime.fromISO(date ?? "", { zone })
    .startOf("day")
    .plus({ days: Number(days) || 0 })
    .set({ hour: numberOf(hour), minute: numberOf(minute) });
}

const timeOf = (data: NotificationData & Timing, now: DateTime) =>
  resolveScheduleDate(data.date as string | undefined, data, now.zone);

/** The whole minutes that are left; nothing when the time is over or can't be read. */
function getReminderTrigger({ data }: Pick<HeldNotification, "data">, now: DateTime) {
  const minutes = data ? Math.floor(timeOf(data, now).diff(now).as("minutes")) : Number.NaN;
  return minutes >= 0 ? { in: minutes, unit: "minute" as const } : undefined;
}

function anchorDateOf({ from, date }: PrebookingMessage, { sailDate, disembarkationDate }: CruiseBooking) {
  if (from === "DATE") return date;
  if (from === "EMBARKATION") return sailDate;
  return from === "DISEMBARKATION" ? disembarkationDate : undefined;
}

/** `timed` is where the time is taken from. */
function buildPrebookingNotification(
  { id: scheduleId, data: message }: PrebookingEntry,
  booking: CruiseBooking,
  now: DateTime,
  timed?: NotificationData,
): Omit<LocalNotification, "id"> | undefined {
  const { days, time, link, title } = message;
  const data = {
    reminderType: "prebooking" as const,
    booking: booking.bookingNumber,
    date: anchorDateOf(message, booking)?.replaceAll("-", ""),
    scheduleId,
    destination: link,
    days,
    time,
  };
  const trigger = getReminderTrigger({ data: timed ?? data }, now);
  if (!trigger || !isStillToCome(trigger)) return undefined;
  return { title, text: message.message, data, trigger, schedule: scheduleIn(trigger.in) };
}

const isOfBooking =
  ({ bookingNumber }: CruiseBooking) =>
  ({ data }: HeldNotification) =>
    data?.booking === bookingNumber;

export function prebookingAdditions(
  entries: readonly PrebookingEntry[],
  held: readonly HeldNotification[],
  booking: CruiseBooking,
  now: DateTime,
  nextId: () => number,
): LocalNotification[] {
  const scheduled = held.filter(isOfBooking(booking)).map(({ data }) => data?.scheduleId);
  return entries
    .filter(({ id }) => !scheduled.includes(id))
    .flatMap((entry) => buildPrebookingNotification(entry, booking, now) ?? [])
    .map((notification) => ({ ...notification, id: nextId() }));
}

/** What the editors have changed shows under the same id; a new time counts from the next run on. */
export const prebookingUpdates = (
  entries: readonly PrebookingEntry[],
  held: readonly HeldNotification[],
  booking: CruiseBooking,
  now: DateTime,
): LocalNotification[] =>
  held.filter(isOfBooking(booking)).flatMap(({ id, data }) => {
    const entry = entries.find((candidate) => candidate.id === data?.scheduleId);
    const notification = entry && buildPrebookingNotification(entry, booking, now, data);
    return notification ? { ...notification, id } : [];
  });

/** Of another booking, no longer published, or over. */
export const staleReminderIds = (
  entries: readonly PrebookingEntry[],
  held: readonly HeldNotification[],
  booking: CruiseBooking,
  now: DateTime,
) =>
  held
    .filter(
      (notification) =>
        !isOfBooking(booking)(notification) ||
        !entries.some(({ id }) => id === notification.data?.scheduleId) ||
        timeOf(notification.data ?? {}, now) < now,
    )
    .map(({ id }) => id);
