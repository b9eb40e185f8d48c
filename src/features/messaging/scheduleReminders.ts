import type { DateTime } from "luxon";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { makeComparator } from "#core/sorting";
import { formatTime, parseIsoUtc } from "#core/time";
import type { HeldNotification, NotificationData } from "#native/HeldNotification";
import { buildShorexSurveyNotification, type Reminder } from "#state/buildShorexSurveyNotification";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectItineraryDay } from "#state/selectors/itinerary";
import { selectScheduleByType } from "#state/selectors/schedule";
import { scheduleIn } from "./model/HeldNotification";

type Schedule = ReturnType<typeof selectScheduleByType>;
type SavedEvent = Schedule["EVENT"][number];

/**
 * How long it is until a time of the ship's clock is the same on every clock. So the phone is told the delay, whatever
 * its own clock reads.
 */
export function toLocalNotification<Given extends Partial<HeldNotification>>(now: DateTime | null, reminder: Given) {
  if (!now) throw new Error("Reminders need the ship's time");
  const { data, text, body } = reminder;
  const minutes = Math.round(parseIsoUtc(data?.notifyTime).diff(now).as("minutes"));
  return {
    ...reminder,
    body: text ?? body,
    extra: { ...data, trigger: { in: minutes, unit: "minute" } },
    schedule: scheduleIn(minutes),
  };
}

type IdField = "idTourDprt" | "reservationId" | "eventId";
const isAmong = (notifications: readonly HeldNotification[], field: IdField, id?: string | number) =>
  notifications.some(({ data }) => String(data?.[field]) === String(id));

/** The notifications whose entry has gone from the schedule. */
const staleIds = (
  notifications: readonly HeldNotification[],
  field: IdField,
  currentIds: readonly (string | number | undefined)[],
) =>
  notifications
    .filter(({ data }) => !currentIds.some((id) => String(id) === String(data?.[field])))
    .map(({ id }) => id);

/** The schedule also has the excursions of the guest's party. */
const ownExcursions = (state: RootState) =>
  selectScheduleByType(state).SHOREX.filter(({ bookedUsers }) => bookedUsers?.includes(selectPrincipal(state) ?? ""));

export const staleShorexNotificationIds = (state: RootState, notifications: readonly HeldNotification[]) =>
  staleIds(
    notifications,
    "idTourDprt",
    ownExcursions(state).map(({ idTourDprt }) => idTourDprt),
  );
/** What the ship has called off stays in the itinerary, to say so. */
const eventsToCome = (state: RootState) =>
  selectScheduleByType(state).EVENT.filter(({ event }) => event && event.active !== false);

export const staleEventNotificationIds = (state: RootState, notifications: readonly HeldNotification[]) =>
  staleIds(
    notifications,
    "eventId",
    eventsToCome(state).map(({ event }) => event?.id),
  );

/** Nor are all tables the guest's own. Whom the ship doesn't know yet is reminded of those of the whole party. */
function ownTables(state: RootState) {
  const { DINING, XDINING } = selectScheduleByType(state);
  const me = selectPrincipal(state);
  const isMine = ({ passengers = [], guestItemId = [] }: Schedule["DINING"][number]) =>
    !me || [...passengers, ...guestItemId].includes(me);
  return { DINING: DINING.filter(isMine), XDINING };
}

export function staleDiningNotificationIds(state: RootState, notifications: readonly HeldNotification[]) {
  const { DINING, XDINING } = ownTables(state);
  return staleIds(
    notifications,
    "reservationId",
    [...DINING, ...XDINING].map(({ id }) => id),
  );
}

function buildShorexReminder(
  { idTourDprt, name, dateDprt, timeDprt }: Schedule["SHOREX"][number],
  state: RootState,
  intl: IntlShape,
) {
  const start = timeDprt ?? selectItineraryDay(state, dateDprt)?.arrivalTime;
  const notifyTime = start?.minus({ minutes: 90 }) ?? parseIsoUtc(`${dateDprt}T08:00`);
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

export function shorexReminders(state: RootState, held: readonly HeldNotification[], intl: IntlShape): Reminder[] {
  const reminded = held.filter(({ data }) => data?.reminderType === "shorex");
  const hasSurvey = !!selectFeatureFlags(state).MEDALLIA_SHOREX_SURVEY;
  return ownExcursions(state)
    .filter(({ idTourDprt }) => idTourDprt && !isAmong(reminded, "idTourDprt", idTourDprt))
    .flatMap((excursion) => {
      const survey = hasSurvey && buildShorexSurveyNotification(excursion, state, intl);
      return [buildShorexReminder(excursion, state, intl), survey].filter((reminder) => !!reminder);
    });
}

/** What the phone holds of an excursion moves along with it. What isn't known yet has the time that it had. */
export function withPresentTimes(state: RootState, held: readonly HeldNotification[], intl: IntlShape) {
  // Without the itinerary an excursion in port would seem to begin in the morning.
  const present = state.cruise.itinerary.length ? shorexReminders(state, [], intl) : [];
  return held.map((notification) => {
    const { destination, notifyTime } = notification.data ?? {};
    const now = present.find(({ data }) => data.destination === destination)?.data.notifyTime ?? notifyTime;
    return now === notifyTime ? notification : { ...notification, data: { ...notification.data, notifyTime: now } };
  });
}

const buildEventReminder = ({ event, location, startTime, title }: SavedEvent, intl: IntlShape): Reminder => ({
  title,
  text: intl.formatMessage(appMessages.eventReminderMessage, {
    time: startTime && formatTime(startTime, false),
    location,
  }),
  data: {
    destination: "/events/",
    eventId: event?.id,
    notifyTime: startTime?.minus({ minutes: 15 }).toISO() ?? undefined,
  },
});

export const eventReminders = (state: RootState, held: readonly HeldNotification[], intl: IntlShape) =>
  eventsToCome(state)
    .filter(({ event }) => !isAmong(held, "eventId", event?.id))
    .map((item) => buildEventReminder(item, intl));

interface Table {
  info?: { restaurantKey?: string };
  restaurantKey?: string;
  restaurantCode?: string;
  restaurant?: { restaurantKey?: string };
}
/** The restaurant's page. Each of the operator's systems names it in another place. */
const getDiningNotificationDestination = ({ info, restaurantKey, restaurantCode, restaurant }: Table) =>
  `/dining/${info?.restaurantKey ?? restaurantKey ?? restaurantCode ?? restaurant?.restaurantKey ?? ""}`;

/** One shortly before the meal, and one in the morning for the first meal of a day. */
export function diningReminders(state: RootState, held: readonly HeldNotification[], intl: IntlShape): Reminder[] {
  const { DINING, XDINING } = ownTables(state);
  const reservations = [...DINING, ...XDINING.filter(({ status }) => status?.toLowerCase() !== "waitlist")]
    .flatMap(({ time, ...item }) => (time ? { ...item, time } : []))
    .sort(makeComparator(({ time }) => time));
  return reservations
    .filter(({ id }) => id !== undefined && !isAmong(held, "reservationId", id))
    .flatMap((reservation) => {
      const { id, date, mealPeriod, name, time, totalGuests } = reservation;
      const at = { time: formatTime(time, false) };
      const remind = (notifyTime: DateTime, text: string, more?: NotificationData): Reminder => ({
        title: name,
        text,
        data: {
          destination: getDiningNotificationDestination(reservation),
          notifyTime: notifyTime.toISO() ?? undefined,
          reservationId: id,
          ...more,
        },
      });
      const reminder = remind(
        time.minus({ minutes: 15 }),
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
      return [reminder, remind(morning, morningText, { reminderType: "diningDaily" })];
    });
}
