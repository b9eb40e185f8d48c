import type { Store } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { IntlShape } from "#brand/intl";
import { byBrand } from "#brand/theme/byBrand";
import { logNotifications } from "#core/loggers";
import { parseDateUtc } from "#core/time";
import { applyNotificationChanges } from "#native/notifications/applyNotificationChanges";
import { type ExistingNotification, parseNotificationData } from "#native/notifications/ExistingNotification";
import { getPendingNotifications } from "#native/notifications/localNotifications";
import { refreshUserData } from "#state/actions/account";
import { getCurrentShipTime } from "#state/getCurrentShipTime";
import type { RootState } from "#state/RootState";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectPrebookingNotifications } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import type { CruiseBooking } from "#state/types/account";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { refreshPrebookingNotifications } from "../actions";
import {
  createNotificationIdGenerator,
  isPrebookingNotification,
  isUpcomingTrigger,
  splitNotificationsByKind,
} from "./notificationRules";
import {
  type PrebookingRecord,
  prebookingAdditions,
  prebookingUpdates,
  staleReminderIds,
} from "./prebookingNotifications";
import {
  diningReminders,
  eventReminders,
  findMovedDiningNotifications,
  findMovedEventNotifications,
  findMovedShorexNotifications,
  shorexReminders,
  staleDiningNotificationIds,
  staleEventNotificationIds,
  staleShorexNotificationIds,
  toLocalNotification,
} from "./reminders";
import { runInSequence } from "./runInSequence";

const HAS_DINING_REMINDERS = byBrand({ QMR: false, VRX: true, LKQ: true });

/**
 * Returns the current time for scheduling the cruise line's notifications: ship time during the voyage, otherwise the
 * phone's time.
 */
function getNowForBooking({ sailDate, disembarkationDate }: CruiseBooking, state: RootState) {
  const now = DateTime.now();
  if (now < parseDateUtc(sailDate) || now > parseDateUtc(disembarkationDate).endOf("day")) return now;
  const shipTime = getCurrentShipTime(state);
  if (!shipTime) throw new Error("Reminders need the ship's time");
  return shipTime;
}

/** Returns the changes needed so that the phone shows the cruise line's current notifications for the next voyage. */
function diffPrebookingNotifications(
  state: RootState,
  pendingNotifications: readonly ExistingNotification[],
  getNextId: () => number,
) {
  const entries = selectPrebookingNotifications(state) as PrebookingRecord[];
  const booking = selectNextBooking(state);
  const noChanges = { updates: [], additions: [], cancellations: [] };
  // The cruise line's notifications may not be loaded yet. In that case, keep those that are already scheduled.
  if (!entries.length) return noChanges;
  if (!booking) return { ...noChanges, cancellations: pendingNotifications.map(({ id }) => id) };
  const now = getNowForBooking(booking, state);
  return {
    updates: prebookingUpdates(entries, pendingNotifications, booking, now),
    additions: prebookingAdditions(entries, pendingNotifications, booking, now, getNextId),
    cancellations: staleReminderIds(entries, pendingNotifications, booking, now),
  };
}

/**
 * Updates the phone's reminders to match the guest's schedule. Returns all notifications that are then on the phone,
 * including those that were already shown. Call this function only within `runInSequence`.
 */
export async function updateScheduledNotifications(state: RootState, intl: IntlShape) {
  logNotifications("start updateScheduledNotifications");
  const pendingNotifications = parseNotificationData(await getPendingNotifications());
  const { dining: allDining, shorex, events, prebooking } = splitNotificationsByKind(pendingNotifications);
  const movedDining = HAS_DINING_REMINDERS ? findMovedDiningNotifications(state, allDining, intl) : [];
  const dining = allDining.filter((notification) => !movedDining.includes(notification));
  const moved = [
    ...findMovedShorexNotifications(state, shorex, intl),
    ...findMovedEventNotifications(state, events, intl),
  ];
  const getNextId = createNotificationIdGenerator(pendingNotifications);
  const now = getCurrentShipTime(state);

  const reminders = [
    ...(HAS_DINING_REMINDERS ? diningReminders(state, dining, intl) : []),
    ...shorexReminders(state, shorex, intl),
    ...eventReminders(state, events, intl),
  ];
  const additions = reminders
    .map((reminder) => toLocalNotification(now, reminder))
    .filter(({ extra }) => isUpcomingTrigger(extra.trigger))
    .map((reminder) => ({ ...reminder, id: getNextId() }));
  // Also reschedule the existing notifications, because the ship's clock may have been changed in the meantime.
  const updates = [...dining, ...shorex, ...events]
    .map((notification) => moved.find(({ id }) => id === notification.id) ?? notification)
    .filter(({ data }) => data?.notifyTime)
    .map((notification) => toLocalNotification(now, notification))
    .filter(({ extra }) => isUpcomingTrigger(extra.trigger));
  const updatedIds = updates.map(({ id }) => id);
  // If an excursion or event has moved to an earlier time, it may be too late for its notification. Cancel the
  // notification, or it would appear at the old time.
  const overdueIds = moved.map(({ id }) => id).filter((id) => !updatedIds.includes(id));
  const prebookingChanges = diffPrebookingNotifications(state, prebooking, getNextId);

  const scheduledNotifications = await applyNotificationChanges(
    [...updates, ...prebookingChanges.updates],
    [...additions, ...prebookingChanges.additions],
    [
      ...movedDining.map(({ id }) => id),
      ...staleDiningNotificationIds(state, dining),
      ...staleShorexNotificationIds(state, shorex),
      ...overdueIds,
      ...staleEventNotificationIds(state, events),
      ...prebookingChanges.cancellations,
    ],
  );
  logNotifications("new schedule return", scheduledNotifications);
  logNotifications("end updateScheduledNotifications");
  return parseNotificationData(scheduledNotifications);
}

/** Loads the cruise line's notifications and schedules those for the guest's next voyage. */
export async function refreshPrebookingNotificationSchedule(
  store: Pick<Store<RootState>, "dispatch" | "getState" | "subscribe">,
) {
  const selectBookingIfSignedIn = (state: RootState) =>
    selectIsAuthenticated(state) ? selectNextBooking(state) : null;
  if (selectIsAuthenticated(store.getState())) store.dispatch(refreshUserData());
  if (selectBookingIfSignedIn(store.getState())) {
    store.dispatch(refreshPrebookingNotifications());
    await waitForActionsToFinish(store, [refreshPrebookingNotifications.type]);
  }
  await runInSequence(async () => {
    const pendingNotifications = parseNotificationData(await getPendingNotifications());
    const prebooking = pendingNotifications.filter(isPrebookingNotification);
    const state = store.getState();
    const { updates, additions, cancellations } = selectBookingIfSignedIn(state)
      ? diffPrebookingNotifications(state, prebooking, createNotificationIdGenerator(pendingNotifications))
      : { updates: [], additions: [], cancellations: prebooking.map(({ id }) => id) };
    await applyNotificationChanges(updates, additions, cancellations);
  });
}
