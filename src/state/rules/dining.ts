import { parseIsoUtc } from "#core/time";
import type { Restaurant } from "../types/venues";

type RestaurantsByKey = Record<string, Restaurant>;
type Id = string | number | null | undefined;

const isSameId = (a: Id, b: Id) => a !== undefined && a !== null && a !== "" && String(a) === String(b);

/** Returns the restaurant that has this code as its key or among its additional codes. */
export const findRestaurantByCode = (restaurants: RestaurantsByKey, code = ""): Partial<Restaurant> =>
  restaurants[code] ??
  Object.values(restaurants).find(({ additionalLocationCodes }) => additionalLocationCodes.includes(code)) ??
  {};

/**
 * Returns the restaurant of a schedule item. Compares all codes, because each of the operator's systems has its own
 * codes for restaurants.
 */
export function findRestaurantForScheduleItem(
  restaurants: RestaurantsByKey,
  { restaurantKey, secondaryFlowId, brendockId }: { restaurantKey?: string; secondaryFlowId?: Id; brendockId?: Id },
): Partial<Restaurant> {
  return (
    restaurants[restaurantKey ?? ""] ??
    Object.values(restaurants).find(
      (restaurant) =>
        isSameId(restaurant.secondaryFlowId, secondaryFlowId) ||
        isSameId(restaurant.brendockId, brendockId) ||
        isSameId(restaurant.brendockId, restaurantKey) ||
        restaurant.additionalLocationCodes.some((code) => isSameId(code, restaurantKey)),
    ) ??
    {}
  );
}

/**
 * Whether this is the path of a restaurant page, where the virtual queue's dialog can be open. The wine list has a
 * similar path, but isn't a restaurant.
 */
export const isRestaurantPath = (pathname = "") =>
  /^\/(dining|diningAndDrinks)\/(?!winelist\/?$)[^/]+\/?$/i.test(pathname);

interface DiningItem {
  name?: string;
  mealPeriod?: string;
  date?: string;
  time?: string;
}

/** Converts a dining reservation to the format that the screens use, with the name of the meal and a parsed time. */
export function buildDiningBookingRecord<Item extends DiningItem>(item: Item, restaurant: Partial<Restaurant> = {}) {
  const mealName = item.mealPeriod === "DAILY" ? undefined : item.mealPeriod?.toLowerCase();
  const meal = mealName ? restaurant.meals?.find(({ meal }) => meal === mealName) : undefined;
  const date = parseIsoUtc(item.date).toISODate() ?? "";
  return {
    ...item,
    info: restaurant,
    displayName: meal ? meal.title : item.name,
    date,
    // Items that are delivered to the suite, e.g. wine, have no time.
    time: item.time ? parseIsoUtc(`${date}T${item.time}`) : undefined,
  };
}
