import { TIME_CONSTANTS } from "#core/timeConstants";

const MAX_NOTIFICATION_ID = 2147483647;

/** A number that no other notification of the phone is likely to have. */
export const createTestNotificationId = () => 1 + (Date.now() % MAX_NOTIFICATION_ID);

/** So many minutes from now, on the phone's clock. */
export function getTestNotificationTiming(minutes: number) {
  const at = new Date(Date.now() + minutes * TIME_CONSTANTS.ONE_MINUTE_MS);
  return { schedule: { at }, notifyTime: at.toISOString(), trigger: { in: minutes, unit: "minute" as const } };
}
