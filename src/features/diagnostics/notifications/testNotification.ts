import { TIME_CONSTANTS } from "#core/timeConstants";

const MAX_NOTIFICATION_ID = 2147483647;

/** Creates a notification ID from the current time so that the ID is unlikely to be in use. */
export const createTestNotificationId = () => 1 + (Date.now() % MAX_NOTIFICATION_ID);

/** Returns the fields that schedule a notification `minutes` from now. */
export function getTestNotificationTiming(minutes: number) {
  const at = new Date(Date.now() + minutes * TIME_CONSTANTS.ONE_MINUTE_MS);
  return { schedule: { at }, notifyTime: at.toISOString(), trigger: { in: minutes, unit: "minute" as const } };
}
