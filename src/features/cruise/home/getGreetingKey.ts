import type { DateTime } from "luxon";

export function getGreetingKey(hour: number): "goodMorning" | "goodAfternoon" | "goodEvening" {
  if (hour >= 5 && hour < 12) return "goodMorning";
  return hour >= 12 && hour < 17 ? "goodAfternoon" : "goodEvening";
}

/** Returns the time until the next full hour, when the greeting may change. */
export const getMsToNextHour = (clock: DateTime) => clock.plus({ hours: 1 }).startOf("hour").diff(clock).toMillis();
