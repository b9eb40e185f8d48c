import { logApp, logNotifications } from "#core/loggers";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { startChatNotification } from "#features/messaging/chat/actions";
import { startGetAllConversations } from "#state/actions/chat";
import { startScheduleRefresh } from "#state/actions/events";
import { startRefreshShipTime } from "#state/actions/ship";
import { selectIsAuthenticated, selectIsSigningOut } from "#state/selectors/account";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import type { AppStore } from "../store/configureAppStore";

const CHAT_SYNC_STATES: readonly FeatureState[] = [
  FEATURE_STATES.ON_SHIP_AUTH,
  FEATURE_STATES.OFF_SHIP_AUTH,
  FEATURE_STATES.PRE_BOARDING,
  FEATURE_STATES.ON_SHIP_NO_MATCH,
  FEATURE_STATES.NO_NETWORK_AUTH,
];

async function syncSchedule(store: AppStore) {
  store.dispatch(startRefreshShipTime(true));
  await waitForActionsToFinish(store, [WAITING_FOR.SHIPTIME_REFRESH]);
  store.dispatch(startScheduleRefresh());
  await waitForActionsToFinish(store, [WAITING_FOR.GET_USER_SCHEDULE]);
  const { refreshPrebookingNotificationSchedule } = await import(
    "#features/messaging/notifications/updateScheduledNotifications"
  );
  await refreshPrebookingNotificationSchedule(store);
}

async function syncChat(store: AppStore) {
  const state = store.getState();
  if (!selectIsAuthenticated(state) || !CHAT_SYNC_STATES.includes(selectUserFeatureState(state))) return;
  store.dispatch(startGetAllConversations());
  await waitForActionsToFinish(store, ["GET_ALL_CONVERSATIONS"]);
  // The wait also ends when the guest signs out. Don't notify the next guest about this guest's messages.
  if (!selectIsSigningOut(store.getState())) store.dispatch(startChatNotification());
}

function logSyncError(error: unknown) {
  logApp("Error caught in syncNotifications");
  console.error((error as Error | undefined)?.message ?? error);
}

/** Refreshes the data for reminders and badges. Logs errors and never rejects. */
export async function syncInBackground(store: AppStore) {
  logNotifications("background fetch sync");
  const tasks = [syncSchedule(store).catch(logSyncError), syncChat(store).catch(logSyncError)];
  logNotifications("background fetch waiting for refreshes to complete ");
  await Promise.all(tasks);
}
