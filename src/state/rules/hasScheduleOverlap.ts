import type { DateTime } from "luxon";
import { asDateTime, toDateTime } from "#core/time";

type ScheduleTime = DateTime | string | null;

/** An entry of the guest's schedule, as `selectScheduleByType` gives them. */
interface ScheduledItem {
  timeDprt?: ScheduleTime;
  event?: { startTime?: ScheduleTime; endTime?: ScheduleTime; active?: boolean };
  serviceDateTime?: ScheduleTime;
  time?: ScheduleTime;
  duration?: number;
}

/** From when to when the guest is busy. Some entries have no time of their own, and what is called off takes none. */
function getBusyPeriod({ timeDprt, event, serviceDateTime, time, duration }: ScheduledItem, minutes: number) {
  const from = (start: ScheduleTime, length: object) => [asDateTime(start), asDateTime(start).plus(length)] as const;
  if (timeDprt && duration) return from(timeDprt, { hours: duration });
  if (event?.active === false) return undefined;
  if (event?.startTime && event.endTime) return [asDateTime(event.startTime), asDateTime(event.endTime)] as const;
  if (serviceDateTime) return from(serviceDateTime, { minutes: duration ?? 0 });
  return time ? from(time, { minutes }) : undefined;
}

/** Whether something in the schedule falls into the minutes from `start`, an ISO text or epoch milliseconds. */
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
      const span = getBusyPeriod(item, minutes);
      return !!span && span[0] < windowEnd && span[1] > windowStart;
    });
}
