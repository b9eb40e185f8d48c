import type {
  DiningDay,
  PreCruiseTableAvailability,
  RestaurantAvailability,
  ShipTableAvailability,
} from "#state/types/venues";

const createTextComparator =
  <Name extends string>(field: Name) =>
  (one: { [Key in Name]?: string }, other: { [Key in Name]?: string }) =>
    (one[field] ?? "") < (other[field] ?? "") ? -1 : 1;

type ShipRestaurant = NonNullable<ShipTableAvailability["diningRestaurants"]>[number];

const toDaysByDate = (days: ShipRestaurant["diningDays"] = [], toDay: (day: (typeof days)[number]) => DiningDay) =>
  Object.fromEntries([...days].sort(createTextComparator("diningDate")).map((day) => [day.diningDate, toDay(day)]));

/** Converts the response from a ship that reports the number of available seats. */
export const parseSeatAvailability = ({ diningRestaurants = [] }: ShipTableAvailability): RestaurantAvailability[] =>
  diningRestaurants.map((restaurant) => ({
    ...restaurant,
    isXDining: false,
    diningDays: toDaysByDate(restaurant.diningDays, ({ diningAvailabilityList = [], ...day }) => ({
      ...day,
      diningAvailabilityList: diningAvailabilityList
        .map(({ xDiningCapacity: _, ...slot }) => slot)
        .sort(createTextComparator("diningTime")),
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
          .sort(createTextComparator("diningTime")),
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
