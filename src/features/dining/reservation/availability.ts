import type {
  DiningDay,
  PreCruiseTableAvailability,
  RestaurantAvailability,
  ShipTableAvailability,
} from "#state/types/venues";

const compareTexts = (one?: string, other?: string) => ((one ?? "") < (other ?? "") ? -1 : 1);

type ShipRestaurant = NonNullable<ShipTableAvailability["diningRestaurants"]>[number];

const toDaysByDate = (days: ShipRestaurant["diningDays"] = [], toDay: (day: (typeof days)[number]) => DiningDay) => {
  const sortedDays = [...days].sort((one, other) => compareTexts(one.diningDate, other.diningDate));
  return Object.fromEntries(sortedDays.map((day) => [day.diningDate, toDay(day)]));
};

/** Converts the response from a ship that reports the number of available seats. */
export const parseSeatAvailability = ({ diningRestaurants = [] }: ShipTableAvailability): RestaurantAvailability[] =>
  diningRestaurants.map((restaurant) => ({
    ...restaurant,
    isXDining: false,
    diningDays: toDaysByDate(restaurant.diningDays, ({ diningAvailabilityList = [], ...day }) => ({
      ...day,
      diningAvailabilityList: diningAvailabilityList
        // Remove the table sizes. Only x-dining uses them, and here they may be strings.
        .map(({ xDiningCapacity: _, ...slot }) => slot)
        .sort((one, other) => compareTexts(one.diningTime, other.diningTime)),
    })),
  }));

/** Converts the response from a ship that reports the sizes of available tables. */
export const parseXDiningAvailability = ({ diningRestaurants = [] }: ShipTableAvailability): RestaurantAvailability[] =>
  diningRestaurants.map((restaurant) => ({
    ...restaurant,
    isXDining: true,
    diningDays: toDaysByDate(
      restaurant.diningDays,
      ({ diningAvailabilities, diningAvailabilityList = [], ...day }) => ({
        ...day,
        diningAvailabilityList: (diningAvailabilities ?? diningAvailabilityList)
          .map(({ diningCapacity, xDiningCapacity, ...slot }) => ({
            ...slot,
            xDiningCapacity: (diningCapacity ?? xDiningCapacity)?.map(Number),
          }))
          .sort((one, other) => compareTexts(one.diningTime, other.diningTime)),
      }),
    ),
  }));

/** Converts the response with the tables that guests can book before the voyage. */
export const parsePreCruiseAvailability = (
  restaurants: readonly PreCruiseTableAvailability[],
): RestaurantAvailability[] =>
  restaurants.map(({ diningDayList = [], eventCode = "", usingXDining = false, ...restaurant }) => ({
    restaurantId: restaurant.restaurantId,
    displayName: restaurant.displayName,
    restaurantCode: restaurant.restaurantCode,
    usingXDining,
    promoEligible: restaurant.promoEligible,
    alaCarte: restaurant.alaCarte,
    diningDays: Object.fromEntries(
      diningDayList.map(({ diningDay, diningAvailabilities = [] }) => [
        diningDay,
        {
          // `matchRestaurantAvailability` and `getPreCruiseDayOptions` read the code from the day.
          eventCode,
          diningDate: diningDay,
          diningAvailabilityList: diningAvailabilities.map((slot) => ({
            ...slot,
            diningTime: slot.availableTime ?? "",
            isPreCruise: true,
          })),
        },
      ]),
    ),
  }));
