/**
 * Notification that the app itself creates, unlike a push message. The phone shows it immediately or at a scheduled
 * time.
 */
export interface LocalNotification {
  /** From 1 to 2147483647. */
  id: number;
  title?: string;
  /** The plugin reads `body`. The app sets `text`, which is copied to `body`. */
  body?: string;
  text?: string;
  schedule?: { at: Date; allowWhileIdle?: boolean };
  trigger?: { in: number; unit: "minute" };
  attachments?: string[];
  badge?: number;
  /**
   * The app's own data, such as `destination`. The phone only stores `extra`, so `data` is copied to `extra` when the
   * notification is scheduled, and back when it is read.
   */
  data?: unknown;
  extra?: unknown;
  channelId?: string;
  sound?: string;
  icon?: string;
  smallIcon?: string;
  /** Android only. Whether the notification must appear exactly on time. Otherwise, Android may delay it. */
  isExactNotification?: boolean;
}
