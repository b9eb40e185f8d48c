import { logApp } from "#core/loggers";
import type { EpicDependencies } from "#net/EpicDependencies";

/** Nothing of the guest stays on the device, whether the server heard of the sign-out or not. */
export function cancelGuestNotifications({ cancelAllLocalNotifications }: EpicDependencies) {
  logApp("Logout onComplete effect");
  logApp("Clearing all local scheduled notifications");
  cancelAllLocalNotifications();
  logApp("Completing logout");
}
