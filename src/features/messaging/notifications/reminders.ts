import type { DateTime } from "luxon";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { makeComparator } from "#core/sorting";
import { formatTime, parseIsoUtc } from "#core/time";
import type { ExistingNotification, NotificationData } from "#native/notifications/ExistingNotification";
import { buildShorexSurveyNotification, type Reminder } from "#state/buildShorexSurveyNotification";
import type { RootState } from "#state/RootState";
import { getUpdatedStartTime } from "#state/rules/schedule";
import { selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectItineraryDay } from "#state/selectors/itinerary";
import { selectScheduleByType } from "#state/selectors/schedule";
import { buildNotificationSchedule } from "./notificationRules";

type ScheduleByType = ReturnType<typeof selectScheduleByType>;

/**
 * Converts a reminder to a notification that the phone can schedule. The phone and the ship may be in different time
 * zones, so calculate the delay in ship time, and schedule the notification relative to now.
 */
export function toLocalNotification<Given extends Partial<ExistingNotification>>(
  now: DateTime | null,
  reminder: Given,
) {
  if (!now) throw new Error("Reminders need the ship's time");
  const { data, text, body } = reminder;
  const minutes = Math.round(parseIsoUtc(data?.notifyTime).diff(now).as("minutes"));
  return {
    ...reminder,
    body: text ?? body,
    extra: { ...data, trigger: { in: minutes, unit: "minute" } },
    schedule: buildNotificationSchedule(minutes),
  };
}

type NotificationIdField = "idTourDprt" | "reservationId" | "eventId";
const hasNotificationFor = (
  notifications: readonly ExistingNotification[],
  field: NotificationIdField,
  id?: string | number,
) => notifications.some(({ data }) => String(data?.[field]) === String(id));

/** Returns the ids of notifications about items that are no longer in the schedule. */
const findStaleNotificationIds = (
  notifications: readonly ExistingNotification[],
  field: NotificationIdField,
  currentIds: readonly (string | number | undefined)[],
) =>
  notifications
    .filter(({ data }) => !currentIds.some((id) => String(id) === String(data?.[field])))
    .map(({ id }) => id);

/** Time between the reminder and the start of an event or a meal. */
const REMINDER_LEAD = { minutes: 15 };

// Excursions

/** Time between the reminder and the start of an excursion. */
const EXCURSION_REMINDER_LEAD = { minutes: 90 };

/**
 * Returns the guest's own excursions. The schedule also contains excursions that only others in the party have booked.
 */
const selectOwnExcursions = (state: RootState) =>
  selectScheduleByType(state).SHOREX.filter(({ bookedUsers }) => bookedUsers?.includes(selectPrincipal(state) ?? ""));

export const staleShorexNotificationIds = (state: RootState, notifications: readonly ExistingNotification[]) =>
  findStaleNotificationIds(
    notifications,
    "idTourDprt",
    selectOwnExcursions(state).map(({ idTourDprt }) => idTourDprt),
  );

function buildShorexReminder(
  { idTourDprt, name, dateDprt, timeDprt }: ScheduleByType["SHOREX"][number],
  state: RootState,
  intl: IntlShape,
) {
  const morning = parseIsoUtc(`${dateDprt}T08:00`);
  const beforeArrival = selectItineraryDay(state, dateDprt)?.arrivalTime?.minus(EXCURSION_REMINDER_LEAD);
  // If the ship is already in port, its arrival time is midnight. Don't remind the guest on the evening before.
  const defaultTime = beforeArrival?.hasSame(morning, "day") ? beforeArrival : morning;
  const notifyTime = timeDprt?.minus(EXCURSION_REMINDER_LEAD) ?? defaultTime;
  return {
    title: name,
    text: intl.formatMessage(appMessages.shorexBookingReminderMessage, { tourName: name }),
    data: {
      destination: `/account/wallet/shorexticket/${idTourDprt}`,
      idTourDprt,
      notifyTime: notifyTime.toISO() ?? undefined,
      reminderType: "shorex" as const,
    },
  };
}

/** Returns reminders and survey invitations for the guest's excursions, unless they are already scheduled. */
export function shorexReminders(
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
): Reminder[] {
  const isSurveyEnabled = !!selectFeatureFlags(state).MEDALLIA_SHOREX_SURVEY;
  // The guest may have dismissed an excursion's reminder while its survey invitation is still scheduled. Both have the
  // same `idTourDprt`, so compare the links.
  const scheduledLinks = pendingNotifications.map(({ data }) => data?.destination);
  return selectOwnExcursions(state)
    .filter(({ idTourDprt }) => idTourDprt)
    .flatMap((excursion) => {
      const survey = isSurveyEnabled && buildShorexSurveyNotification(excursion, state, intl);
      return [buildShorexReminder(excursion, state, intl), survey].filter((reminder) => !!reminder);
    })
    .filter(({ data }) => !scheduledLinks.includes(data.destination));
}

/** Returns the notifications about excursions whose time has changed, each with its new time. */
export function findMovedShorexNotifications(
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
) {
  // Reminders for excursions without a start time depend on the ship's arrival time. Until the itinerary is loaded,
  // these excursions would seem to have moved.
  if (!state.cruise.itinerary.length) return [];
  const currentReminders = shorexReminders(state, [], intl);
  return pendingNotifications.flatMap((notification) => {
    const { destination, notifyTime } = notification.data ?? {};
    // Compare the links, because an excursion's reminder and its survey invitation have the same `idTourDprt`.
    const currentTime = currentReminders.find(({ data }) => data.destination === destination)?.data.notifyTime;
    if (!currentTime || currentTime === notifyTime) return [];
    return [{ ...notification, data: { ...notification.data, notifyTime: currentTime } }];
  });
}

// Events

type ScheduledEvent = ScheduleByType["EVENT"][number];

/**
 * Returns the events that haven't been cancelled. Cancelled events stay in the schedule so that the guest sees the
 * cancellation.
 */
const selectActiveEvents = (state: RootState) =>
  selectScheduleByType(state).EVENT.filter(({ event }) => event && event.active !== false);

export const staleEventNotificationIds = (state: RootState, notifications: readonly ExistingNotification[]) =>
  findStaleNotificationIds(
    notifications,
    "eventId",
    selectActiveEvents(state).map(({ event }) => event?.id),
  );

function buildEventReminder(item: ScheduledEvent, intl: IntlShape): Reminder {
  const { event, title } = item;
  // The ship may have moved the event since the guest saved it.
  const startTime = getUpdatedStartTime(item);
  return {
    title: htmlToPlainText(title),
    text: intl.formatMessage(appMessages.eventReminderMessage, {
      time: startTime && formatTime(startTime),
      location: event?.location ?? item.location,
    }),
    data: {
      destination: "/events/",
      eventId: event?.id,
      notifyTime: startTime?.minus(REMINDER_LEAD).toISO() ?? undefined,
    },
  };
}

/** Returns reminders for the events in the schedule, unless they are already scheduled. */
export const eventReminders = (
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
) =>
  selectActiveEvents(state)
    .filter(({ event }) => !hasNotificationFor(pendingNotifications, "eventId", event?.id))
    .map((item) => buildEventReminder(item, intl));

/** Returns the reminders for events whose time or place has changed, each with its new time and text. */
export function findMovedEventNotifications(
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
) {
  const currentReminders = eventReminders(state, [], intl);
  return pendingNotifications.flatMap((notification) => {
    const { eventId, notifyTime } = notification.data ?? {};
    const current = currentReminders.find(({ data }) => String(data.eventId) === String(eventId));
    if (!current?.data.notifyTime) return [];
    // The text contains the place.
    const isUnchanged = current.data.notifyTime === notifyTime && current.text === notification.body;
    return isUnchanged ? [] : [{ ...notification, ...current }];
  });
}

// Dining

/** Returns the guest's own dining reservations. If the guest's id isn't known yet, returns those of the whole party. */
function selectOwnDiningReservations(state: RootState) {
  const { DINING, XDINING } = selectScheduleByType(state);
  const me = selectPrincipal(state);
  const isOwnReservation = ({ passengers = [], guestItemId = [] }: ScheduleByType["DINING"][number]) =>
    !me || [...passengers, ...guestItemId].includes(me);
  // `XDINING` already contains only the guest's own reservations.
  return { DINING: DINING.filter(isOwnReservation), XDINING };
}

export function staleDiningNotificationIds(state: RootState, notifications: readonly ExistingNotification[]) {
  const { DINING, XDINING } = selectOwnDiningReservations(state);
  return findStaleNotificationIds(
    notifications,
    "reservationId",
    [...DINING, ...XDINING].map(({ id }) => id),
  );
}

interface Table {
  info?: { restaurantKey?: string };
  restaurantKey?: string;
  restaurantCode?: string;
  restaurant?: { restaurantKey?: string };
}
/** Returns the route of the restaurant's page. The restaurant's key is in a different field for each booking system. */
const getDiningNotificationDestination = ({ info, restaurantKey, restaurantCode, restaurant }: Table) =>
  `/dining/${info?.restaurantKey ?? restaurantKey ?? restaurantCode ?? restaurant?.restaurantKey ?? ""}`;

const isMorningReminder = ({ data }: Pick<ExistingNotification, "data">) => data?.reminderType === "diningDaily";

/** Returns a reminder 15 minutes before each meal, and another one in the morning for the first meal of a day. */
export function diningReminders(
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
): Reminder[] {
  const { DINING, XDINING } = selectOwnDiningReservations(state);
  const reservations = [...DINING, ...XDINING.filter(({ status }) => status?.toLowerCase() !== "waitlist")]
    .flatMap(({ time, ...item }) => (time ? { ...item, time } : []))
    .sort(makeComparator(({ time }) => time));
  // Check a meal's two reminders separately. If the guest has dismissed one of them, the other may still be in the
  // phone's notification list.
  const isScheduled = (reminder: Reminder) => {
    const sameKind = pendingNotifications.filter((held) => isMorningReminder(held) === isMorningReminder(reminder));
    return hasNotificationFor(sameKind, "reservationId", reminder.data.reservationId);
  };
  return reservations
    .filter(({ id }) => id !== undefined)
    .flatMap((reservation) => {
      const { id, date, mealPeriod, name, time, totalGuests } = reservation;
      const at = { time: formatTime(time) };
      const buildReminder = (notifyTime: DateTime, text: string, more?: NotificationData): Reminder => ({
        title: name,
        text,
        data: {
          destination: getDiningNotificationDestination(reservation),
          notifyTime: notifyTime.toISO() ?? undefined,
          reservationId: id,
          ...more,
        },
      });
      const reminder = buildReminder(
        time.minus(REMINDER_LEAD),
        intl.formatMessage(appMessages.diningReservationReminderMessage, at),
      );
      const morning = parseIsoUtc(`${date}T09:00`);
      const isFirst = reservations.find((other) => other.date === date) === reservation;
      if (!isFirst || time <= morning) return [reminder];
      const morningText = intl.formatMessage(appMessages.diningReservationMorningReminderMessage, {
        ...at,
        restaurantName: name,
        partySize: totalGuests,
        meal: mealPeriod === "DINNER" ? "dinner" : "meal",
      });
      return [reminder, buildReminder(morning, morningText, { reminderType: "diningDaily" })];
    })
    .filter((reminder) => !isScheduled(reminder));
}

/**
 * Returns the notifications about reservations whose time has changed. They must be replaced, because their texts
 * contain the time.
 */
export const findMovedDiningNotifications = (
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  intl: IntlShape,
) =>
  diningReminders(state, [], intl).flatMap((current) => {
    if (isMorningReminder(current)) return [];
    const { reservationId, notifyTime } = current.data;
    const held = pendingNotifications.filter(({ data }) => String(data?.reservationId) === String(reservationId));
    const heldTimes = held
      .filter((notification) => !isMorningReminder(notification))
      .map(({ data }) => data?.notifyTime);
    return heldTimes.length > 0 && !heldTimes.includes(notifyTime) ? held : [];
  });
