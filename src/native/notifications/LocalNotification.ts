/** A notification that the phone itself shows, at once or at its time. */
export interface LocalNotification {
  /** 1 to 2147483647 */
  id: number;
  title?: string;
  /** The plugin reads `body`; the app's own builders fill `text`, from which it is copied. */
  body?: string;
  text?: string;
  schedule?: { at: Date; allowWhileIdle?: boolean };
  trigger?: { in: number; unit: "minute" };
  attachments?: string[];
  badge?: number;
  /**
   * The app's own record, `destination` first of all. The phone keeps `extra` alone, which is copied from `data` on the
   * way there and back.
   */
  data?: unknown;
  extra?: unknown;
  channelId?: string;
  sound?: string;
  icon?: string;
  smallIcon?: string;
  /** Android only: to the minute, not when the phone finds the time. */
  isExactNotification?: boolean;
}
