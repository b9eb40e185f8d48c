/*
 * Shares one list of the phone's notifications, and the functions that change it, with the
 * components below the provider. The list is a snapshot: it is read when the provider mounts and
 * again after a test notification is scheduled. Consumers schedule through the context, so that
 * tables elsewhere in the panel show the new entry.
 */
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from "react";
import { useDispatch } from "react-redux";
import { logNotifications } from "#core/loggers";
import { type ExistingNotification, parseNotificationData } from "#native/notifications/ExistingNotification";
import { getPendingNotifications } from "#native/notifications/localNotifications";
import { addNotificationDestination } from "#state/actions/notifications";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { scheduleTestNotification } from "./scheduleTestNotification";

interface NotificationsDebugContextValue {
  /** Notifications that the phone has already shown or will show later. */
  notifications: readonly ExistingNotification[];
  /**
   * Reports the outcome with a toast. Errors from scheduling are caught inside, so callers needn't
   * handle them.
   */
  scheduleNotification: (notification: ExistingNotification) => Promise<void>;
  /**
   * Reads the list from the phone again and replaces the current one.
   */
  syncNotifications: () => Promise<void>;
}

const noop = async () => {};
/**
 * Used by a component that has no provider above it: the list is empty, and the calls do nothing
 * instead of throwing.
 */
const NotificationsDebugContext = createContext<NotificationsDebugContextValue>({
  notifications: [],
  scheduleNotification: noop,
  syncNotifications: noop,
});

export const useNotificationsDebug = () => useContext(NotificationsDebugContext);

export function DebugNotificationsProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const [notifications, setNotifications] = useState<readonly ExistingNotification[]>([]);

  // The empty dependency list keeps this function the same between renders. The effect below
  // depends on it and would otherwise run again after each update of the list.
  const syncNotifications = useCallback(async () => {
    logNotifications("start getting Notifications");
    const pendingNotifications = await getPendingNotifications();
    logNotifications("rawScheduledNotifications", pendingNotifications);
    const parsedNotifications = parseNotificationData(pendingNotifications);
    logNotifications("existing schedule", parsedNotifications);
    setNotifications(parsedNotifications);
  }, []);

  const scheduleNotification = useCallback(
    async (notification: ExistingNotification) => {
      logNotifications("Testing notification", notification);
      try {
        await scheduleTestNotification(notification);
        // Must follow the scheduling, or the list would lack the new notification.
        await syncNotifications();
        // Reached only if scheduling and reading the list both succeeded. A notification without a
        // destination is recorded with an empty string.
        dispatch(addNotificationDestination(notification.id, notification.data?.destination ?? ""));
        dispatch(openSuccessToastMessage(`Test Notification ${notification.id} scheduled`));
      } catch (error) {
        dispatch(openErrorToastMessage("Scheduling test notification, see Notificaitons Log for details."));
        logNotifications("Setting notification error:", error);
      }
    },
    [dispatch, syncNotifications],
  );

  // `void` drops the promise, because React accepts only a cleanup function or undefined from an
  // effect.
  useEffect(() => void syncNotifications(), [syncNotifications]);
  // A new object on each render would make all consumers render again, even with the same list.
  const value = useMemo(
    () => ({ notifications, scheduleNotification, syncNotifications }),
    [notifications, scheduleNotification, syncNotifications],
  );
  return <NotificationsDebugContext value={value}>{children}</NotificationsDebugContext>;
}
