import { logNotifications } from "#core/loggers";
import { runPluginAction } from "./bridge";

interface BadgePlugin {
  set(options: { count: number }): Promise<unknown>;
  clear(): Promise<unknown>;
}

/** Shows a number on the app's icon, or removes it if the number is 0. */
export function updateBadge(count?: number) {
  logNotifications("updating badge to ", count);
  runPluginAction("Badge", (badge: BadgePlugin) => (count ? badge.set({ count }) : badge.clear()));
}
