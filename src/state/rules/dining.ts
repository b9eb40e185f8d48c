import { parseIsoUtc } from "#core/time";
import type { Restaurant } from "../types/venues";

type RestaurantsByKey = Record<string, Restaurant>;
type Id = string | number | null | undefined;

const isSameId = (a: Id, b: Id) => a !== undefined && a !== null && a !== "" && String(a) === String(b);

/** Result for an unknown restaurant. It is always the same object, so components don't re-render. */
const unknownRestaurant = {};

/** Returns the restaurant that has this key, or this code among its additional codes. */
export const findRestaurantByCode = (restaurants: RestaurantsByKey, keyOrCode = ""): Partial<Restaurant> =>
  restaurants[keyOrCode] ??
  Object.values(restaurants).find(({ additionalLocationCodes }) => additionalLocationCodes.includes(keyOrCode)) ??
  unknownRestaurant;

interface RestaurantIds {
  /** The restaurant's key, or any of its other codes. */
  restaurantKey?: string;
  secondaryFlowId?: Id;
  brendockId?: Id;
}

/**
 * Returns the restaurant for a schedule item. Compares all of a restaurant's codes, because each of the operator's
 * systems uses its own.
 */
export function findRestaurantForScheduleItem(
  restaurants: RestaurantsByKey,
  { restaurantKey: keyOrCode, secondaryFlowId, brendockId }: RestaurantIds,
): Partial<Restaurant> {
  return (
    restaurants[keyOrCode ?? ""] ??
    Object.values(restaurants).find(
      (restaurant) =>
        isSameId(restaurant.secondaryFlowId, secondaryFlowId) ||
        isSameId(restaurant.brendockId, brendockId) ||
        isSameId(restaurant.brendockId, keyOrCode) ||
        restaurant.additionalLocationCodes.some((code) => isSameId(code, keyOrCode)),
    ) ??
    {}
  );
}

interface DiningItem {
  name?: string;
  mealPeriod?: string;
  date?: string;
  time?: string;
}

/** Converts a dining reservation to the format that the screens use, with the name of the meal and a parsed time. */
export function buildDiningBookingRecord<Item extends DiningItem>(item: Item, restaurant: Partial<Restaurant> = {}) {
  const mealCode = item.mealPeriod === "DAILY" ? undefined : item.mealPeriod?.toLowerCase();
  const meal = mealCode ? restaurant.meals?.find((candidate) => candidate.meal === mealCode) : undefined;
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
