import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from "react";
import { useDispatch } from "react-redux";
import { logNotifications } from "#core/loggers";
import { type HeldNotification, parseNotificationData } from "#native/HeldNotification";
import { getPendingNotifications } from "#native/localNotifications";
import { addNotificationDestination } from "#state/actions/notifications";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { scheduleTestNotification } from "../scheduleTestNotification";

interface NotificationsDebug {
  /** All that the phone has shown or will show. */
  notifications: readonly HeldNotification[];
  scheduleNotification: (notification: HeldNotification) => Promise<void>;
  syncNotifications: () => Promise<void>;
}

const nothing = async () => {};
const NotificationsDebugContext = createContext<NotificationsDebug>({
  notifications: [],
  scheduleNotification: nothing,
  syncNotifications: nothing,
});

export const useNotificationsDebug = () => useContext(NotificationsDebugContext);

export function DebugNotificationsProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const [notifications, setNotifications] = useState<readonly HeldNotification[]>([]);

  const syncNotifications = useCallback(async () => {
    logNotifications("start getting Notifications");
    const held = await getPendingNotifications();
    logNotifications("rawScheduledNotifications", held);
    const parsed = parseNotificationData(held);
    logNotifications("existing schedule", parsed);
    setNotifications(parsed);
  }, []);

  const scheduleNotification = useCallback(
    async (notification: HeldNotification) => {
      logNotifications("Testing notification", notification);
      try {
        await scheduleTestNotification(notification);
        await syncNotifications();
        dispatch(addNotificationDestination(notification.id, notification.data?.destination ?? ""));
        dispatch(openSuccessToastMessage(`Test Notification ${notification.id} scheduled`));
      } catch (error) {
        dispatch(openErrorToastMessage("Scheduling test notification, see Notificaitons Log for details."));
        logNotifications("Setting notification error:", error);
      }
    },
    [dispatch, syncNotifications],
  );

  useEffect(() => void syncNotifications(), [syncNotifications]);
  const value = useMemo(
    () => ({ notifications, scheduleNotification, syncNotifications }),
    [notifications, scheduleNotification, syncNotifications],
  );
  return <NotificationsDebugContext value={value}>{children}</NotificationsDebugContext>;
}
