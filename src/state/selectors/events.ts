import type { RootState } from "../RootState";
import { type ShipEvent, toShipEvent } from "../rules/events";
import type { CruiseEvent } from "../types/ship";
import { createSelector } from "./createSelector";

export const isActiveEvent = ({ active }: CruiseEvent) => active !== false;

/** The cruise's events by ISO date. */
export const selectCruiseEventsByDate = createSelector(
  [(state: RootState) => state.cruise.allCruiseEvents],
  (events) => {
    const days: Record<string, ShipEvent[]> = {};
    for (const event of events.filter(isActiveEvent).map(toShipEvent)) {
      const date = event.startTime.toISODate();
      if (!date) continue;
      days[date] ??= [];
      days[date].push(event);
    }
    return days;
  },
);
