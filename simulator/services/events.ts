import { badRequest } from "../frame/refusal";
import type { Service } from "../frame/Service";
import { addDays, daysBetween, fromCompactDay, isDay } from "../world/days";
import { eventsOn, showsOn } from "../world/events";
import { sailingOn } from "../world/voyages";
import { shipDay } from "../world/World";

const LONGEST_RANGE = 30;

export const events: Service = {
  open: {
    "GET /events/v1.0.0/event": ({ world, query }) => {
      const from = query.fromDate ? fromCompactDay(query.fromDate) : shipDay(world);
      const to = query.toDate ? fromCompactDay(query.toDate) : from;
      if (!isDay(from) || !isDay(to)) throw badRequest("fromDate and toDate are dates without hyphens");
      const days = Array.from({ length: Math.min(daysBetween(from, to) + 1, LONGEST_RANGE) }, (_, index) =>
        addDays(from, index),
      );
      return days
        .filter((day) => sailingOn(world, day))
        .flatMap((day) => [
          ...eventsOn(day).map((event) => ({ ...event, ...world.events[event.id] })),
          ...showsOn(day),
        ]);
    },
  },
};
