import type { RootState } from "#state/RootState";
import { createSelector } from "#state/selectors/createSelector";
import { selectCruiseEventsByDate } from "#state/selectors/events";
import { selectXDiningEvents } from "#state/selectors/schedule";

export const selectShorexTicket = (state: RootState) => state.app.shorex.shorexTicket;

/** The guest's event tickets with details about the event. The ship only has details for the next few days. */
export const selectXDiningEventsWithDetails = createSelector(
  [selectXDiningEvents, selectCruiseEventsByDate],
  (reservations, days) =>
    reservations.map((reservation) => {
      const event = days[reservation.startTime.toISODate() ?? ""]?.find(({ id }) => id === reservation.event?.id);
      return event ? { ...reservation, description: event.description, endTime: event.endTime } : reservation;
    }),
);
