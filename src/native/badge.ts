import { logNotifications } from "#core/loggers";
import { runPluginAction } from "./bridge";

interface BadgePlugin {
  set(options: { count: number }): Promise<unknown>;
  clear(): Promise<unknown>;
}

/** The number on the app's icon; none for 0. */
export function updateBadge(count?: number) {
  logNotifications("updating badge to ", count);
  runPluginAction("Badge", (badge: BadgePlugin) => (count ? badge.set({ count }) : badge.clear()));
}
