import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { makeComparator } from "#core/sorting";
import { NETWORK_STATES } from "#core/states";
import { atClockTime, parseIsoUtc, uniqueByDate } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { findRestaurantByCode } from "#state/rules/dining";
import { selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { createSelector, emptyRecord } from "#state/selectors/createSelector";
import { selectRestaurants } from "#state/selectors/cruise";
import { selectIsOnVoyage, selectIsSailing } from "#state/selectors/featureState";
import { selectCruiseShipDaysFromToday } from "#state/selectors/itinerary";
import { selectShipDateTime, selectShipDayStart } from "#state/selectors/ship";
import type { Restaurant, RestaurantAvailability } from "#state/types/venues";
import {
  filterBookableDiningSlots,
  filterDiningSlotsForParty,
  matchRestaurantAvailability,
  type TimedAvailability,
  type TimedSlot,
} from "./reservation/slots";

export const selectUserId = selectPrincipal;
export const selectIsDiningReservationPending = (state: RootState) =>
  state.app.waiting.includes(WAITING_FOR.DINING_RESERVATION);
export const selectWineList = (state: RootState) => state.app.winelist;
export const selectDiningAndDrinks = (state: RootState) => state.app.diningAndDrinks;
export const selectShipsForRestaurant = (state: RootState) => state.cruise.shipsForRestaurant;

function parseAvailabilityTimes({ diningDays, ...restaurant }: RestaurantAvailability): TimedAvailability {
  const days = Object.entries(diningDays).map(([isoDate, { diningAvailabilityList, ...day }]) => {
    const diningDate = parseIsoUtc(day.diningDate);
    const slots = diningAvailabilityList.map((slot) => ({
      ...slot,
      diningTime: atClockTime(diningDate, slot.diningTime),
    }));
    return [isoDate, { ...day, diningDate, diningAvailabilityList: slots }];
  });
  return { ...restaurant, diningDays: Object.fromEntries(days) };
}

export const selectRestaurantAvailability = createSelector(
  [(state: RootState) => state.cruise.restaurantAvailability],
  (list) => list.map(parseAvailabilityTimes),
);
export const selectAvailabilityByEventCode = createSelector([selectRestaurantAvailability], (list) =>
  Object.fromEntries(list.map((entry) => [entry.eventCode, entry])),
);

/** Restaurants in display order. Guests who aren't on a voyage don't see those with `hidePrecruise`. */
export const selectRestaurantsForState = createSelector(
  [selectRestaurants, selectIsOnVoyage],
  (restaurants, isOnCruise) =>
    Object.values(restaurants)
      .filter(({ hidePrecruise }) => isOnCruise || !hidePrecruise)
      // Restaurants without a `sortOrder` come last.
      .sort(makeComparator(({ sortOrder }) => sortOrder ?? Number.NaN)),
);

type RestaurantWithAvailability = Restaurant & { availability: Partial<TimedAvailability> };
const selectRestaurantsWithAvailability = createSelector(
  [selectRestaurants, selectRestaurantAvailability, selectUserIsPreCruise],
  (restaurants, list, userIsPreCruise): Record<string, RestaurantWithAvailability> =>
    Object.fromEntries(
      Object.entries(restaurants).map(([key, restaurant]) => {
        const isOfThisRestaurant = (entry: TimedAvailability) =>
          matchRestaurantAvailability(entry, { restaurant, userIsPreCruise });
        return [key, { ...restaurant, availability: list.find(isOfThisRestaurant) ?? emptyRecord }];
      }),
    ),
);

/** For each restaurant, whether a table for one guest is still available. */
export const selectRestaurantsHaveAvailability = createSelector(
  [
    selectRestaurantsWithAvailability,
    selectIsSailing,
    selectShipDateTime,
    selectShipDayStart,
    selectFeatureFlags,
    selectUserIsPreCruise,
  ],
  (restaurants, isSailing, now, today, { X_DINING }, userIsPreCruise): Partial<Record<string, boolean>> =>
    Object.fromEntries(
      Object.entries(restaurants).map(([key, { availability }]) => {
        const days = Object.values(availability.diningDays ?? {}).filter(
          ({ available, diningDate }) => !isSailing || (available && (!today || diningDate >= today)),
        );
        const slots = filterBookableDiningSlots({
          diningAvailabilityList: days.flatMap(({ diningAvailabilityList }) => diningAvailabilityList),
          isSailing,
          now,
          xDiningShipEnabled: X_DINING,
          userIsPreCruise,
          usingXDining: availability.usingXDining,
        });
        return [key, slots.length > 0];
      }),
    ),
);

/** Returns the restaurant with this code, and its available tables. */
export const selectRestaurantWithAvailability = (state: RootState, code?: string) =>
  findRestaurantByCode(selectRestaurantsWithAvailability(state), code) as Partial<RestaurantWithAvailability>;

/** Whether the ship takes table reservations through "x-dining". Only VRX ships do, if the `X_DINING` flag is on. */
export const selectReservesWithXDining = (state: RootState) =>
  FLEET_CODE === "VRX" && !!selectFeatureFlags(state).X_DINING;

/**
 * Whether guests must be part of their own table reservations. Only x-dining lets guests reserve a table just for
 * others.
 */
export const selectMustIncludeSelf = (state: RootState) => !selectReservesWithXDining(state);

/**
 * Whether the guest is ashore and can't reserve a table, because the ship only accepts reservations on its own network.
 */
export const selectIsShipOutOfReach = (state: RootState) =>
  selectReservesWithXDining(state) && selectIsSailing(state) && selectNetworkState(state) === NETWORK_STATES.CLOUD;

/** Days on which the restaurant is open, from today onwards. */
export const selectDaysRestaurantIsOpen = createSelector(
  [selectCruiseShipDaysFromToday, selectRestaurantWithAvailability],
  (days, { availability }) =>
    uniqueByDate(days).filter(({ date }) => availability?.diningDays?.[date.toISODate() ?? ""]?.available),
);

const selectReservationFormValues = (state: RootState) =>
  selectFormValues(state, FORM_NAMES.RESERVE_DINING) as { date?: number; guests?: { checked?: boolean }[] };

/** Times that the classic reservation form offers for the selected day and guests, earliest first. */
export const selectSpecificRestaurantAvailabilityForUserParty = createSelector(
  [selectDaysRestaurantIsOpen, selectRestaurantWithAvailability, selectReservationFormValues, selectFeatureFlags],
  (days, { availability }, { date, guests = [] }, { X_DINING }): TimedSlot[] => {
    const isoDate = days[date ?? -1]?.date.toISODate() ?? "";
    return filterDiningSlotsForParty({
      diningAvailabilityList: availability?.diningDays?.[isoDate]?.diningAvailabilityList,
      guestCount: guests.filter(({ checked }) => checked).length,
      xDiningEnabled: X_DINING,
    }).sort((one, other) => one.diningTime.toMillis() - other.diningTime.toMillis());
  },
);
