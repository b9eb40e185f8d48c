import { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { ACTIVITY_CATEGORIES } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { NETWORK_STATES } from "#core/states";
import { parseDateUtc, parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import type { ShipEvent } from "#state/rules/events";
import { getScheduleItemId, isOwnScheduleItem, type Reservation } from "#state/rules/schedule";
import { selectPrincipal, selectUserEmbarkation } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { createSelector, emptyList, perArgumentCacheOptions } from "#state/selectors/createSelector";
import { isActiveEvent, selectCruiseEventsByDate } from "#state/selectors/events";
import { selectSelectedItineraryDate } from "#state/selectors/itinerary";
import {
  selectMyItineraryByDate,
  selectPlannerReservationsByDate,
  selectScheduleByType,
} from "#state/selectors/schedule";
import { selectShipDateTime } from "#state/selectors/ship";

export const selectScrollToIndex = (state: RootState) => state.app.scrollToIndex;
export const selectDresscode = (state: RootState) => state.app.dresscode;
export const selectDresscodeForDate = (state: RootState, isoDate: string) => state.app.dresscode[isoDate];
/** Whether the itinerary page shows only the selected day instead of all days. */
export const selectItineraryIsDefaultView = (state: RootState) => state.app.itinerary.isDefaultView;
export const selectItineraryActiveToggle = (state: RootState) => state.app.itinerary.activeToggle;
export const selectEventActivityFilter = (state: RootState) => state.app.eventActivities.filterType;
export const selectDailyPlannerIdToRemove = (state: RootState) => state.app.dailyPlanner.idToRemove;
export const selectDrawerModalOpen = ({ app: { modals } }: RootState) => modals.drawerModal.isOpen;
export const selectItineraryPortInfoOpen = ({ app: { modals } }: RootState) => modals.itineraryPortInfo.isOpen;

export function selectIsBeforeSailDate(state: RootState) {
  const sailDate = selectNextBooking(state)?.sailDate;
  return !!sailDate && parseDateUtc(sailDate) > (selectShipDateTime(state) ?? DateTime.utc());
}

export const selectIsDisembarkationDateSelected = createSelector(
  [selectUserEmbarkation, selectSelectedItineraryDate],
  (dates, selected) => !!selected && !!dates?.disembarkDate?.hasSame(selected, "day"),
);

export const selectMyItineraryForSelectedDate = createSelector(
  [selectMyItineraryByDate, selectSelectedItineraryDate],
  (days, date): Reservation[] => days[date?.toISODate() ?? ""] ?? emptyList,
);
/**
 * The guest's items on the selected day, by event, item or departure id. Leaves out tickets that belong only to other
 * guests in the suite, because the guest can't cancel them.
 */
export const selectMyItineraryMapForSelectedDate = createSelector(
  [selectPlannerReservationsByDate, selectSelectedItineraryDate, selectPrincipal],
  (days, date, principal) =>
    Object.fromEntries(
      (days[date?.toISODate() ?? ""] ?? []).flatMap((item) => {
        if (!isOwnScheduleItem(item, principal)) return [];
        const key = item.event?.id ?? getScheduleItemId(item);
        return key === undefined ? [] : [[key, item]];
      }),
    ) as Record<string, Reservation | undefined>,
);

type ScheduleItemId = string | number | undefined;
export const selectScheduleItemById = createSelector(
  [selectScheduleByType, (_state: RootState, id: ScheduleItemId) => id],
  (schedule, id) => {
    const items: Reservation[] = Object.values(schedule).flat();
    const item = id ? items.find((candidate) => String(getScheduleItemId(candidate)) === String(id)) : undefined;
    return item && { ...item, id: getScheduleItemId(item) };
  },
  perArgumentCacheOptions,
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
