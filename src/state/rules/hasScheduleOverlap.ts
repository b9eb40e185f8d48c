import type { DateTime, DurationLike } from "luxon";
import { asDateTime, toDateTime } from "#core/time";

type ScheduleTime = DateTime | string | null;

/** Item in the guest's schedule, as returned by `selectScheduleByType`. */
interface ScheduledItem {
  timeDprt?: ScheduleTime;
  event?: { startTime?: ScheduleTime; endTime?: ScheduleTime; active?: boolean };
  serviceDateTime?: ScheduleTime;
  time?: ScheduleTime;
  duration?: number;
}

const createPeriod = (startTime: ScheduleTime, length: DurationLike) => {
  const start = asDateTime(startTime);
  return { start, end: start.plus(length) };
};

/**
 * Returns the period in which the guest is busy with an item. Returns undefined for cancelled events and for items
 * without a time. `defaultMinutes` is the length of items without an end.
 */
function getBusyPeriod(item: ScheduledItem, defaultMinutes: number) {
  const { timeDprt, event, serviceDateTime, time, duration } = item;
  if (timeDprt && duration) return createPeriod(timeDprt, { hours: duration });
  if (event?.active === false) return undefined;
  if (event?.startTime && event.endTime) return { start: asDateTime(event.startTime), end: asDateTime(event.endTime) };
  if (serviceDateTime) return createPeriod(serviceDateTime, { minutes: duration ?? 0 });
  return time ? createPeriod(time, { minutes: defaultMinutes }) : undefined;
}

/**
 * Whether any of the guest's plans overlap with the period that begins at `start` and lasts for `minutes`. `start` can
 * also be an ISO string or epoch milliseconds.
 */
export function hasScheduleOverlap(
  schedule: Record<string, readonly ScheduledItem[]>,
  start: DateTime | string | number,
  minutes = 90,
) {
  const windowStart = toDateTime(start);
  const windowEnd = windowStart.plus({ minutes });
  return Object.values(schedule)
    .flat()
    .some((item) => {
      const period = getBusyPeriod(item, minutes);
      return !!period && period.start < windowEnd && period.end > windowStart;
    });
}
