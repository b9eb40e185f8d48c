import type { DateTime } from "luxon";
import { parseDateUtc } from "#core/time";

const WIFI_GUIDE_START_HOUR = 16;

/**
 * Whether the guide to the ship's Wi-Fi opens by itself: on the evening of the first day, and then each hour until the
 * guest is in the ship's network. `last` is when it opened before.
 */
export const isWifiGuideDue = (now: DateTime | null, last: DateTime | null, sailDate?: string) =>
  !!now &&
  now.hour >= WIFI_GUIDE_START_HOUR &&
  parseDateUtc(sailDate).hasSame(now, "day") &&
  (!last || last <= now.minus({ hours: 1 }));
