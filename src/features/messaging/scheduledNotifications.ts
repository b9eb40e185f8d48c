import type { Store } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { IntlShape } from "#brand/intl";
import { byBrand } from "#brand/theme/byBrand";
import { logNotifications } from "#core/loggers";
import { parseDateUtc } from "#core/time";
import { applyNotificationChanges } from "#native/applyNotificationChanges";
import { type HeldNotification, parseNotificationData } from "#native/HeldNotification";
import { getPendingNotifications } from "#native/localNotifications";
import { refreshUserData } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectPrebookingNotifications } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import type { CruiseBooking } from "#state/shapes/account";
import { shipTimeNow } from "#state/shipTimeNow";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { refreshPrebookingNotifications } from "./actions";
import { inTurn } from "./inTurn";
import {
  createIdCounter,
  isPrebookingNotification,
  isStillToCome,
  splitNotificationsByKind,
} from "./model/HeldNotification";
import {
  type PrebookingEntry,
  prebookingAdditions,
  prebookingUpdates,
  staleReminderIds,
} from "./model/prebookingNotifications";
import {
  diningReminders,
  eventReminders,
  shorexReminders,
  staleDiningNotificationIds,
  staleEventNotificationIds,
  staleShorexNotificationIds,
  toLocalNotification,
  withPresentTimes,
} from "./scheduleReminders";

const REMINDS_OF_DINING = byBrand({ QMR: false, VRX: true, LKQ: true });

/** During the voyage the ship's clock counts, before and after it the phone's. */
function clockFor({ sailDate, disembarkationDate }: CruiseBooking, state: RootState) {
  const now = DateTime.now();
  if (now < parseDateUtc(sailDate) || now > parseDateUtc(disembarkationDate).endOf("day")) return now;
  const shipTime = shipTimeNow(state);
  if (!shipTime) throw new Error("Reminders need the ship's time");
  return shipTime;
}

/** What the phone must change to hold the editors' messages for the guest's next voyage. */
function diffPrebookingNotifications(state: RootState, held: readonly HeldNotification[], nextId: () => number) {
  const entries = selectPrebookingNotifications(state) as PrebookingEntry[];
  const booking = selectNextBooking(state);
  const diff = { updates: [], additions: [], cancellations: [] };
  // They may not have been fetched yet, which is no reason to forget those that the phone holds.
  if (!entries.length) return diff;
  if (!booking) return { ...diff, cancellations: held.map(({ id }) => id) };
  const now = clockFor(booking, state);
  return {
    updates: prebookingUpdates(entries, held, booking, now),
    additions: prebookingAdditions(entries, held, booking, now, nextId),
    cancellations: staleReminderIds(entries, held, booking, now),
  };
}

/** Brings the phone's reminders in line with the guest's schedule, and gives all that the phone then holds. */
export async function updateScheduledNotifications(state: RootState, intl: IntlShape) {
  logNotifications("start updateScheduledNotifications");
  const held = parseNotificationData(await getPendingNotifications());
  const { dining, events, prebooking, ...former } = splitNotificationsByKind(held);
  const shorex = withPresentTimes(state, former.shorex, intl);
  const nextId = createIdCounter(held);
  const now = shipTimeNow(state);

  const reminders = [
    ...(REMINDS_OF_DINING ? diningReminders(state, dining, intl) : []),
    ...shorexReminders(state, shorex, intl),
    ...eventReminders(state, events, intl),
  ];
  const additions = reminders
    .map((reminder) => toLocalNotification(now, reminder))
    .filter(({ extra }) => isStillToCome(extra.trigger))
    .map((reminder) => ({ ...reminder, id: nextId() }));
  // Each keeps its time on the ship's clock, which may have been put forward or back since it was scheduled.
  const updates = [...dining, ...shorex, ...events]
    .filter(({ data }) => data?.notifyTime)
    .map((notification) => toLocalNotification(now, notification))
    .filter(({ extra }) => isStillToCome(extra.trigger));
  const isUpdated = ({ id }: HeldNotification) => updates.some((update) => update.id === id);
  const content = diffPrebookingNotifications(state, prebooking, nextId);

  const scheduled = await applyNotificationChanges(
    [...updates, ...content.updates],
    [...additions, ...content.additions],
    [
      ...staleDiningNotificationIds(state, dining),
      ...staleShorexNotificationIds(state, shorex),
      // Moved to a time that is over.
      ...shorex.filter((item) => !former.shorex.includes(item) && !isUpdated(item)).map(({ id }) => id),
      ...staleEventNotificationIds(state, events),
      ...content.cancellations,
    ],
  );
  logNotifications("new schedule return", scheduled);
  logNotifications("end updateScheduledNotifications");
  return parseNotificationData(scheduled);
}

/** Fetches the editors' messages, then has the phone hold those for the guest's next voyage. */
export async function refreshPrebookingNotificationSchedule(
  store: Pick<Store<RootState>, "dispatch" | "getState" | "subscribe">,
) {
  const bookingOf = (state: RootState) => (selectIsAuthenticated(state) ? selectNextBooking(state) : null);
  if (selectIsAuthenticated(store.getState())) store.dispatch(refreshUserData());
  if (bookingOf(store.getState())) {
    store.dispatch(refreshPrebookingNotifications());
    await waitForActionsToFinish(store, [refreshPrebookingNotifications.type]);
  }
  await inTurn(async () => {
    const held = parseNotificationData(await getPendingNotifications());
    const prebooking = held.filter(isPrebookingNotification);
    const state = store.getState();
    const { updates, additions, cancellations } = bookingOf(state)
      ? diffPrebookingNotifications(state, prebooking, createIdCounter(held))
      : { updates: [], additions: [], cancellations: prebooking.map(({ id }) => id) };
    await applyNotificationChanges(updates, additions, cancellations);
  });
}
