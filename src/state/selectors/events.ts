import { appMessages } from "#brand/messages/appMessages";
import { ACTIVITY_CATEGORIES } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { NETWORK_STATES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "../RootState";
import { type ShipEvent, toShipEvent } from "../rules/events";
import type { CruiseEvent } from "../types/ship";
import { selectEventActivityFilter, selectNetworkState } from "./app";
import { createSelector, emptyList, perArgumentCacheOptions } from "./createSelector";
import { selectSelectedItineraryDate } from "./itinerary";
import { selectMyItineraryMapForSelectedDate, selectXDiningEvents } from "./schedule";
import { selectShipDateTime } from "./ship";

const isActiveEvent = ({ active }: CruiseEvent) => active !== false;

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
const selectAllEventsForSelectedDate = createSelector(
  [selectCruiseEventsByDate, selectSelectedItineraryDate],
  (days, date): ShipEvent[] | undefined => (date ? days[date.toISODate() ?? ""] : emptyList),
);

/**
 * Events on the selected day, except those that started more than half an hour ago. `addedToItinerary` is true for
 * events that the guest has saved.
 */
export const selectEventsForSelectedDate = createSelector(
  [selectAllEventsForSelectedDate, selectShipDateTime, selectMyItineraryMapForSelectedDate],
  (events, now, myItinerary) => {
    const earliestStart = now?.minus({ minutes: 30 });
    if (!events || !earliestStart) return emptyList;
    return events
      .filter(({ startTime }) => startTime > earliestStart)
      .sort(makeComparator(({ startTime }) => startTime))
      .map((event) => ({
        ...event,
        addedToItinerary: event.id in myItinerary,
        bookingId: myItinerary[event.id]?.id,
      }));
  },
);
export const selectHasEventsForSelectedDate = (state: RootState) => selectEventsForSelectedDate(state).length > 0;
export const selectNoEventsMessage = (state: RootState) =>
  selectNetworkState(state) === NETWORK_STATES.OFFLINE
    ? appMessages.connectionRequired
    : appMessages.noEventsComeBackLater;

/** The guest's event tickets with details about the event. The ship only has details for the next few days. */
export const selectXDiningEventsWithDetails = createSelector(
  [selectXDiningEvents, selectCruiseEventsByDate],
  (reservations, days) =>
    reservations.map((reservation) => {
      const event = days[reservation.startTime.toISODate() ?? ""]?.find(({ id }) => id === reservation.event?.id);
      return event ? { ...reservation, description: event.description, endTime: event.endTime } : reservation;
    }),
);

const selectEventActivities = createSelector([(state: RootState) => state.cruise.eventActivities], (activities) =>
  activities.filter(isActiveEvent).map((activity) => ({
    ...activity,
    startTime: parseIsoUtc(activity.startTime),
    endTime: parseIsoUtc(activity.endTime),
  })),
);
/** Activities on a date that match the selected filter. They count as past if they started more than an hour ago. */
export const selectEventActivitiesForDate = createSelector(
  [
    selectEventActivities,
    selectShipDateTime,
    selectEventActivityFilter,
    (_state: RootState, isoDate: string) => isoDate,
  ],
  (activities, now, filterType, isoDate) => {
    const earliestStart = now?.minus({ minutes: 60 });
    if (!earliestStart) return { activeEventActivities: [], pastEventActivities: [] };
    const dayStart = parseIsoUtc(isoDate);
    const dayEnd = dayStart.plus({ days: 1 });
    const shownActivities = activities.filter(
      ({ startTime, extraCost }) =>
        startTime >= dayStart && startTime < dayEnd && (filterType !== ACTIVITY_CATEGORIES.EXTRA_COST || extraCost),
    );
    return {
      activeEventActivities: shownActivities
        .filter(({ startTime }) => startTime >= earliestStart)
        .sort(makeComparator(({ startTime }) => startTime)),
      pastEventActivities: shownActivities
        .filter(({ startTime }) => startTime < earliestStart)
        .sort(makeComparator(({ startTime }) => startTime, { reverse: true })),
    };
  },
  perArgumentCacheOptions,
);
