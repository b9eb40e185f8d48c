import type { ReactNode } from "react";
import { logNotifications } from "#core/loggers";
import { useToggle } from "#ui/hooks/useToggle";
import { testNotificationId, testNotificationTime } from "../model/testNotification";
import { useNotificationsDebug } from "./NotificationsDebug";
import { DebugButton } from "./panelParts";
import { TestNotificationBuilder, type TestNotificationValues } from "./TestNotificationBuilder";

interface Props {
  initialValues?: TestNotificationValues;
  children: ReactNode;
}

const IN_A_MINUTE: TestNotificationValues = { triggerIn: 1 };

/** Opens the form for a test notification, and schedules what it gives. */
export function ScheduleTestNotificationButton({ initialValues = IN_A_MINUTE, children }: Props) {
  const { scheduleNotification } = useNotificationsDebug();
  const [isOpen = false, toggleIsOpen] = useToggle({ initial: false });

  const schedule = (values: TestNotificationValues) => {
    logNotifications("Building notification", values);
    const { title, text, destination, triggerIn } = values;
    const { notifyTime, ...timing } = testNotificationTime(Number(triggerIn));
    const notification = { id: testNotificationId(), title, text, data: { destination, notifyTime }, ...timing };
    logNotifications("Notification", notification);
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
