import { parseIsoUtc } from "#core/time";
import type { Restaurant } from "../types/venues";

type RestaurantsByKey = Record<string, Restaurant>;
type Id = string | number | null | undefined;

const isSameId = (a: Id, b: Id) => a !== undefined && a !== null && a !== "" && String(a) === String(b);

/** The restaurant with this key, or with the code among its further ones. */
export const findRestaurantByCode = (restaurants: RestaurantsByKey, code = ""): Partial<Restaurant> =>
  restaurants[code] ??
  Object.values(restaurants).find(({ additionalLocationCodes }) => additionalLocationCodes.includes(code)) ??
  {};

/** The restaurant of an entry of the guest's schedule; each of the operator's systems names it by another code. */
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

/** Whether a restaurant's page stands there, over which the line for a table may open. The wine list is none. */
export const isRestaurantPath = (pathname = "") =>
  /^\/(dining|diningAndDrinks)\/(?!winelist\/?$)[^/]+\/?$/i.test(pathname);

interface DiningItem {
  name?: string;
  mealPeriod?: string;
  date?: string;
  time?: string;
}

/** The entry as screens show it: under the name of its meal, with its time as a date-time. */
export function buildDiningBookingRecord<Item extends DiningItem>(item: Item, restaurant: Partial<Restaurant> = {}) {
  const mealName = item.mealPeriod === "DAILY" ? undefined : item.mealPeriod?.toLowerCase();
  const meal = mealName ? restaurant.meals?.find(({ meal }) => meal === mealName) : undefined;
  const date = parseIsoUtc(item.date).toISODate() ?? "";
  return {
    ...item,
    info: restaurant,
    displayName: meal ? meal.title : item.name,
    date,
    // A package that waits in the suite has none.
    time: item.time ? parseIsoUtc(`${date}T${item.time}`) : undefined,
  };
}
