import { badRequest } from "../http/HttpError";
import type { Service } from "../http/Service";
import { addDays, daysBetween, fromCompactDay, isIsoDay } from "../world/days";
import { getEventsOn, getShowsOn } from "../world/events";
import { findSailingOn } from "../world/voyages";
import { getShipDay } from "../world/World";

const MAX_RANGE_DAYS = 30;

export const eventsService: Service = {
  open: {
    "GET /events/v1.0.0/event": ({ world, query }) => {
      const from = query.fromDate ? fromCompactDay(query.fromDate) : getShipDay(world);
      const to = query.toDate ? fromCompactDay(query.toDate) : from;
      if (!isIsoDay(from) || !isIsoDay(to)) throw badRequest("fromDate and toDate are dates without hyphens");
      const days = Array.from({ length: Math.min(daysBetween(from, to) + 1, MAX_RANGE_DAYS) }, (_, index) =>
        addDays(from, index),
      );
      return days
        .filter((day) => findSailingOn(world, day))
        .flatMap((day) => [
          ...getEventsOn(day).map((event) => ({ ...event, ...world.events[event.id] })),
          ...getShowsOn(day),
        ]);
    },
  },
};
