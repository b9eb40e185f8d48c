/*
 * Turns the values of the form into a notification and passes it to the shared context. The button
 * and the form share one open state, and submitting closes the form.
 */
import type { ReactNode } from "react";
import { logNotifications } from "#core/loggers";
import { useToggle } from "#ui/hooks/useToggle";
import { DebugButton } from "../testHooks/panelParts";
import { useNotificationsDebug } from "./NotificationsDebugContext";
import { TestNotificationBuilder, type TestNotificationValues } from "./TestNotificationBuilder";
import { createTestNotificationId, getTestNotificationTiming } from "./testNotification";

interface Props {
  initialValues?: TestNotificationValues;
  children: ReactNode;
}

/**
 * Used when a button has no values of its own; the texts and the destination then start undefined.
 */
const DEFAULT_NOTIFICATION_VALUES: TestNotificationValues = { triggerIn: 1 };

/** Button that opens a form for creating and scheduling a test notification. */
export function ScheduleTestNotificationButton({ initialValues = DEFAULT_NOTIFICATION_VALUES, children }: Props) {
  // Needs `DebugNotificationsProvider` above it; without one, scheduling does nothing.
  const { scheduleNotification } = useNotificationsDebug();
  const [isOpen = false, toggleIsOpen] = useToggle({ initial: false });

  const schedule = (values: TestNotificationValues) => {
    logNotifications("Building notification", values);
    const { title, text, destination, triggerIn } = values;
    // `Number` accepts text from a field, so "5" becomes 5. `notifyTime` is split off because it
    // belongs in `data`, while the other timing fields go on the notification itself.
    const { notifyTime, ...timing } = getTestNotificationTiming(Number(triggerIn));
    const notification = { id: createTestNotificationId(), title, text, data: { destination, notifyTime }, ...timing };
    logNotifications("Notification", notification);
    // Not awaited: the form closes at once, and the provider's toast tells the result later.
    void scheduleNotification(notification);
    toggleIsOpen();
  };
  return (
    <>
      <DebugButton onClick={() => toggleIsOpen()}>{children}</DebugButton>
      <TestNotificationBuilder
        initialValues={initialValues}
        isOpen={isOpen}
        toggleIsOpen={() => toggleIsOpen()}
        onSubmit={schedule}
      />
    </>
  );
}
