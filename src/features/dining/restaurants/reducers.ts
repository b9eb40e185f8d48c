import { createReducer } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { logApp } from "#core/loggers";
import { pathSegmentAfter } from "#core/text";
import { initialState } from "#state/initialState";
import { normalizeMeals, restaurantImageRefs } from "#state/rules/content";
import type { ContentRecord } from "#state/types/content";
import type { Restaurant, RestaurantMeal } from "#state/types/venues";
import { populateMenus, populateRestaurants } from "../actions";

type RestaurantsByKey = Record<string, Restaurant>;

type RestaurantRecord = ContentRecord<
  Omit<Restaurant, "restaurantKey" | "name" | "location" | "images" | "sortOrder" | "isDiningRoom" | "display"> & {
    order?: number;
    sampleMenu?: FileRef;
  }
>;
/** Path of a restaurant's record. Some content records wrap the path in an object. */
type RecordRef = string | { pathRef: string };
const getRecordPath = (reference: RecordRef) => (typeof reference === "string" ? reference : reference.pathRef);
const getRestaurantKey = (reference: RecordRef) => pathSegmentAfter(getRecordPath(reference), "dining");

/** Restaurant on a ship, with its location there. */
interface RestaurantPlacement {
  restaurant: RecordRef;
  location?: string;
}
type Menu = ContentRecord<{
  restaurant: RecordRef;
  meal: string;
  menu?: FileRef;
  accessibleMenu?: FileRef;
}>;

/** Adds the sample menu to dinner, or to lunch if dinner isn't shown. */
function addSampleMenu(meals: RestaurantMeal[], sampleMenuUrl?: string) {
  const mealWithSample = ["dinner", "lunch"].find((name) =>
    meals.some(({ meal, showMeal }) => meal === name && showMeal),
  );
  return sampleMenuUrl
    ? meals.map((meal) => (meal.meal === mealWithSample ? { ...meal, sampleMenuUrl } : meal))
    : meals;
}

/** The menus are loaded by a separate request. Until its response arrives, the meals keep their previous menus. */
const keepPreviousMenus = (meals: RestaurantMeal[], previous?: Restaurant) =>
  meals.map((meal) => {
    const { menuUrl, accessibleMenuUrl } = previous?.meals.find((other) => other.meal === meal.meal) ?? {};
    return { ...meal, menuUrl, accessibleMenuUrl };
  });

function toRestaurant(
  restaurantKey: string,
  record: RestaurantRecord,
  previous?: Restaurant,
  location?: string,
): Restaurant {
  const { data, files, name } = record;
  const { additionalLocationCodes = [], order } = data;
  const meals = addSampleMenu(normalizeMeals(data.meals), resolveFileRef(data, "sampleMenu", files)?.path);
  return {
    restaurantKey,
    name,
    location,
    additionalLocationCodes,
    bookable: data.bookable,
    brendockId: data.brendockId,
    cuisine: data.cuisine,
    hasMenus: data.hasMenus,
    hidePrecruise: data.hidePrecruise,
    images: restaurantImageRefs(record),
    isDiningRoom: restaurantKey === "MAIN" || additionalLocationCodes.includes("UPPER"),
    longDescription: data.longDescription,
    meals: keepPreviousMenus(meals, previous),
    secondaryFlowId: data.secondaryFlowId,
    shortDescription: data.shortDescription,
    showLocation: data.showLocation,
    sortOrder: order,
    display: previous?.display ?? true,
  };
}

/**
 * Converts each entry to a restaurant. Logs and skips invalid entries so that the other restaurants are still shown.
 */
const convertValidEntries = <Entry>(entries: readonly Entry[], convert: (entry: Entry) => Restaurant) =>
  entries.flatMap((entry) => {
    try {
      return [convert(entry)];
    } catch (error) {
      logApp("error processing restaurant", error);
      return [];
    }
  });

/**
 * Returns the restaurants of the guest's ship with their locations on board or, if `noCruise` is true, the restaurants
 * of all ships.
 */
function toRestaurants({ restaurants, noCruise }: ReturnType<typeof populateRestaurants>, previous: RestaurantsByKey) {
  if (noCruise) {
    const records = (restaurants ?? []) as RestaurantRecord[];
    return convertValidEntries(records, (record) => toRestaurant(record.id, record, previous[record.id]));
  }
  const { data, references } = (restaurants ?? {}) as Partial<ContentRecord<{ restaurants?: RestaurantPlacement[] }>>;
  return convertValidEntries(data?.restaurants ?? [], ({ restaurant, location }) => {
    const key = getRestaurantKey(restaurant);
    // If the record is missing, `toRestaurant` throws, and `convertValidEntries` skips the restaurant.
    const record = references?.[getRecordPath(restaurant)] as RestaurantRecord;
    return toRestaurant(key, record, previous[key], location);
  });
}

export const restaurantsReducer = createReducer(initialState.cruise.restaurants, (builder) =>
  builder
    .addCase(populateRestaurants, (previous, action) =>
      Object.fromEntries(toRestaurants(action, previous).map((restaurant) => [restaurant.restaurantKey, restaurant])),
    )
    .addCase(populateMenus, (restaurants, { menus }) => {
      const mealsWithMenu = new Set<RestaurantMeal>();
      for (const { data, files } of menus as Menu[]) {
        try {
          const restaurant = restaurants[getRestaurantKey(data.restaurant)];
          if (!restaurant) {
            logApp("Error populating menu for restaurant", data, "No such restaurant");
            continue;
          }
          const meal = restaurant.meals.find(({ meal }) => meal === data.meal.toLowerCase());
          if (!meal) continue;
          meal.menuUrl = resolveFileRef(data, "menu", files)?.path ?? null;
          meal.accessibleMenuUrl = resolveFileRef(data, "accessibleMenu", files)?.path ?? null;
          mealsWithMenu.add(meal);
        } catch (error) {
          logApp("Error populating menu for restaurant", data, error);
        }
      }
      // The response contains all menus, so the other meals have none.
      for (const meal of Object.values(restaurants).flatMap(({ meals }) => meals)) {
        if (!mealsWithMenu.has(meal)) Object.assign(meal, { menuUrl: null, accessibleMenuUrl: null });
      }
    }),
);
