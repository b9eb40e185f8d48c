import type { DateTime } from "luxon";
import { parseDateUtc } from "#core/time";

const WIFI_GUIDE_START_HOUR = 16;

/**
 * Whether to open the guide to the ship's Wi-Fi. It opens on the evening of the first day, and then every hour until
 * the guest has joined the ship's network. `last` is the time when the guide last opened.
 */
export const isWifiGuideDue = (now: DateTime | null, last: DateTime | null, sailDate?: string) =>
  !!now &&
  now.hour >= WIFI_GUIDE_START_HOUR &&
  parseDateUtc(sailDate).hasSame(now, "day") &&
  (!last || last <= now.minus({ hours: 1 }));
