import { logNotifications } from "#core/loggers";
import { tellPlugin } from "./bridge";

interface BadgePlugin {
  set(options: { count: number }): Promise<unknown>;
  clear(): Promise<unknown>;
}

/** The number on the app's icon; none for 0. */
export function updateBadge(count?: number) {
  logNotifications("updating badge to ", count);
  tellPlugin("Badge", (badge: BadgePlugin) => (count ? badge.set({ count }) : badge.clear()));
}
