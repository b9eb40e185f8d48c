import { logApp } from "#core/loggers";
import type { EpicDependencies } from "#net/EpicDependencies";

/** Removes the guest's scheduled notifications from the device. Called even if the sign-out request fails. */
export function cancelGuestNotifications({ cancelAllLocalNotifications }: EpicDependencies) {
  logApp("Logout onComplete effect");
  logApp("Clearing all local scheduled notifications");
  cancelAllLocalNotifications();
  logApp("Completing logout");
}
