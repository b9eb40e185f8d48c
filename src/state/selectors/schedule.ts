import { fetchPurchasesAction } from "../actions/purchases";
import type { RootState } from "../RootState";
import {
  getDiningEvents,
  getDiningReservations,
  getExcursionReservations,
  getReservationTime,
  getSavedEvents,
  getSpaReservations,
  getUpdatedStartTime,
  getXDiningEvents,
  getXDiningReservations,
  groupReservationsByDate,
  type Reservation,
} from "../rules/schedule";
import { selectCurrentUser, selectParty, selectPrecruiseParty, selectPrincipal } from "./account";
import { selectFeatureFlags, selectIsWaitingForAny } from "./app";
import { createSelector, perArgumentCacheOptions } from "./createSelector";
import { selectRestaurants } from "./cruise";
import { selectIsSailing } from "./featureState";
import { selectShipDateTime, selectShipDayStart } from "./ship";

const selectSchedule = (state: RootState) => state.account.schedule;

const selectGuests = createSelector(
  [selectParty, selectPrecruiseParty, selectPrincipal, selectCurrentUser],
  (party, partyPrecruise, principal, currentUser) => ({ party, partyPrecruise, principal, currentUser }),
);
const selectScheduleContext = createSelector(
  [selectSchedule, selectGuests, selectRestaurants],
  (schedule, guests, restaurants) => ({ schedule, ...guests, restaurants }),
);

/** Excursions that the guest or their party has booked or is waitlisted for. */
export const selectUserShorex = createSelector(
  [selectSchedule, selectGuests, selectIsSailing, selectShipDayStart],
  (schedule, guests, isSailing, today) => getExcursionReservations({ schedule, ...guests }, isSailing, today),
);
export const selectXDiningEvents = createSelector([selectScheduleContext], getXDiningEvents);

/** All reservations of the guest and their party, by type. */
export const selectScheduleByType = createSelector(
  [
    selectScheduleContext,
    selectUserShorex,
    selectXDiningEvents,
    (state: RootState) => !!selectFeatureFlags(state).DAILY_PLANNER,
  ],
  (context, shorex, events, hasTourEvents) => ({
    EVENT: getSavedEvents(context),
    DINING: getDiningReservations(context),
    DINING_EVENT: getDiningEvents(context),
    SHOREX: shorex,
    SPA: getSpaReservations(context),
    GIFT: context.schedule.GIFT,
    TOUR_EVENT: hasTourEvents ? context.schedule.TOUR_EVENT : [],
    XDINING: getXDiningReservations(context),
    XDINING_EVENT: events,
  }),
);

/** All items in the guest's itinerary, except surprise gifts, which must stay hidden. */
const selectMyItinerary = createSelector([selectScheduleByType], (schedule) => {
  const { SHOREX, EVENT, DINING, DINING_EVENT, XDINING, XDINING_EVENT, SPA, GIFT, TOUR_EVENT } = schedule;
  const gifts = GIFT.filter(({ giftIsSurprise }) => !giftIsSurprise);
  const lists: Reservation[][] = [SHOREX, EVENT, DINING, DINING_EVENT, XDINING, XDINING_EVENT, SPA, gifts, TOUR_EVENT];
  return lists.flat();
});
/** Items in the guest's itinerary by ISO date, sorted by time. */
export const selectMyItineraryByDate = createSelector([selectMyItinerary], groupReservationsByDate);
/**
 * Whether the app knows the guest's plans. On the voyage, they come from the ship's schedule. Before the voyage, they
 * come from the purchases.
 */
export const selectIsScheduleKnown = (state: RootState) =>
  state.account.isScheduleKnown ||
  selectMyItinerary(state).length > 0 ||
  !selectPrincipal(state) ||
  (!selectIsSailing(state) && !selectIsWaitingForAny(state, [fetchPurchasesAction.type]));
/** Like `selectMyItineraryByDate`, but events that the ship has moved are listed at their new time. */
export const selectPlannerReservationsByDate = createSelector([selectMyItinerary], (items) =>
  groupReservationsByDate(items.map((item) => (item.event ? { ...item, startTime: getUpdatedStartTime(item) } : item))),
);

/**
 * Splits the items on a date into active and past ones. An item is past if it started more than `grace` minutes ago.
 */
export const selectMyActiveAndPastEvents = createSelector(
  [
    selectPlannerReservationsByDate,
    selectShipDateTime,
    selectRestaurants,
    (_state: RootState, isoDate?: string | null) => isoDate,
    (_state: RootState, _isoDate?: string | null, grace = 60) => grace,
  ],
  (days, now, restaurants, isoDate, grace) => {
    const myActiveEvents: Reservation[] = [];
    const myPastEvents: Reservation[] = [];
    if (!now) return { myActiveEvents, myPastEvents };
    const cutoff = now.minus({ minutes: grace });
    for (const item of days[isoDate ?? ""] ?? []) {
      const time = getReservationTime(item);
      if (!time) continue;
      const restaurant = Object.values(restaurants).find(
        ({ additionalLocationCodes, brendockId }) =>
          item.eventCode && [...additionalLocationCodes, String(brendockId)].includes(item.eventCode),
      );
      const list = time < cutoff ? myPastEvents : myActiveEvents;
      list.push(restaurant ? { ...item, displayName: restaurant.name } : item);
    }
    return { myActiveEvents, myPastEvents };
  },
  perArgumentCacheOptions,
);
