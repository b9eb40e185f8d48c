import type { DateTime, DurationLike } from "luxon";
import { toDateTime } from "#core/time";
import type { UserSchedule } from "../types/account";
import type { Reservation } from "./schedule";

/** The guest's schedule, as returned by `selectScheduleByType`. */
type Schedule = Record<keyof UserSchedule, readonly Reservation[]>;

const createPeriod = (start: DateTime | null | undefined, length: DurationLike) => ({
  start,
  end: start?.plus(length),
});

/**
 * Returns the periods in which the guest is busy. Leaves out gifts, land tours, cancelled events, and excursions
 * of unknown length. Each meal takes `mealMinutes`. If an item has no time, its period has no `start`.
 */
function getBusyPeriods(schedule: Schedule, mealMinutes: number) {
  const { SHOREX, SPA, DINING, DINING_EVENT, XDINING, EVENT, XDINING_EVENT } = schedule;
  const excursions = SHOREX.filter(({ duration }) => duration);
  const events = [...EVENT, ...XDINING_EVENT].filter(({ event }) => event?.active !== false);
  return [
    ...excursions.map(({ timeDprt, duration }) => createPeriod(timeDprt, { hours: duration })),
    ...SPA.map(({ serviceDateTime, duration }) => createPeriod(serviceDateTime, { minutes: duration })),
    ...[...DINING, ...DINING_EVENT, ...XDINING].map(({ time }) => createPeriod(time, { minutes: mealMinutes })),
    ...events.map(({ event }) => ({ start: event?.startTime, end: event?.endTime })),
  ];
}

/**
 * Whether any of the guest's plans overlap with the period that begins at `start` and lasts for `minutes`. Each
 * meal is assumed to last for `minutes`, too, because the schedule doesn't contain its end. `start` can also be an ISO
 * string or epoch milliseconds.
 */
export function hasScheduleOverlap(schedule: Schedule, start: DateTime | string | number, minutes = 90) {
  const windowStart = toDateTime(start);
  const windowEnd = windowStart.plus({ minutes });
  return getBusyPeriods(schedule, minutes).some(
    (period) => period.start && period.end && period.start < windowEnd && period.end > windowStart,
  );
}
