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
/** The path of a restaurant's record, bare or as lounges and venues are named. */
type RecordRef = string | { pathRef: string };
const getRecordPath = (reference: RecordRef) => (typeof reference === "string" ? reference : reference.pathRef);
const getRestaurantKey = (reference: RecordRef) => pathSegmentAfter(getRecordPath(reference), "dining");

/** Where a restaurant lies on a ship. */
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

/** The sample stands with dinner, else with lunch. */
function addSampleMenu(meals: RestaurantMeal[], sampleMenuUrl?: string) {
  const mealWithSample = ["dinner", "lunch"].find((name) =>
    meals.some(({ meal, showMeal }) => meal === name && showMeal),
  );
  return sampleMenuUrl
    ? meals.map((meal) => (meal.meal === mealWithSample ? { ...meal, sampleMenuUrl } : meal))
    : meals;
}

function toRestaurant(restaurantKey: string, record: RestaurantRecord, location?: string): Omit<Restaurant, "display"> {
  const { data, files, name } = record;
  const { additionalLocationCodes = [], order } = data;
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
    meals: addSampleMenu(normalizeMeals(data.meals), resolveFileRef(data, "sampleMenu", files)?.path),
    secondaryFlowId: data.secondaryFlowId,
    shortDescription: data.shortDescription,
    showLocation: data.showLocation,
    sortOrder: order,
  };
}

/** Those of the guest's ship, each with its place there, or all there are. */
function createRestaurantParsers({ restaurants, noCruise }: ReturnType<typeof populateRestaurants>) {
  if (noCruise) {
    return ((restaurants ?? []) as RestaurantRecord[]).map((record) => () => toRestaurant(record.id, record));
  }
  const { data, references } = (restaurants ?? {}) as Partial<ContentRecord<{ restaurants?: RestaurantPlacement[] }>>;
  return (data?.restaurants ?? []).map(
    ({ restaurant, location }) =>
      () =>
        toRestaurant(
          getRestaurantKey(restaurant),
          references?.[getRecordPath(restaurant)] as RestaurantRecord,
          location,
        ),
  );
}

/** The menus come by an answer of their own, which may be a while: until then those of before stay. */
const keepPreviousMenus = (meals: RestaurantMeal[], former?: Restaurant) =>
  meals.map((meal) => {
    const { menuUrl, accessibleMenuUrl } = former?.meals.find((other) => other.meal === meal.meal) ?? {};
    return { ...meal, menuUrl, accessibleMenuUrl };
  });

export const restaurantsReducer = createReducer(initialState.cruise.restaurants, (builder) =>
  builder
    .addCase(populateRestaurants, (former, action) => {
      const restaurants: RestaurantsByKey = {};
      for (const read of createRestaurantParsers(action)) {
        try {
          const restaurant = read();
          const known = former[restaurant.restaurantKey];
          restaurants[restaurant.restaurantKey] = {
            ...restaurant,
            meals: keepPreviousMenus(restaurant.meals, known),
            display: known?.display ?? true,
          };
        } catch (error) {
          logApp("error processing restaurant", error);
        }
      }
      return restaurants;
    })
    .addCase(populateMenus, (restaurants, { menus }) => {
      const mealsWithMenu = new Set<RestaurantMeal>();
      for (const { data, files } of menus as Menu[]) {
        try {
          const restaurant = restaurants[getRestaurantKey(data.restaurant)];
          if (!restaurant) throw new Error(`No restaurant ${getRecordPath(data.restaurant)}`);
          const meal = restaurant.meals.find(({ meal }) => meal === data.meal.toLowerCase());
          if (!meal) continue;
          meal.menuUrl = resolveFileRef(data, "menu", files)?.path ?? null;
          meal.accessibleMenuUrl = resolveFileRef(data, "accessibleMenu", files)?.path ?? null;
          mealsWithMenu.add(meal);
        } catch (error) {
          logApp("Error populating menu for restaurant", data, error);
        }
      }
      for (const meal of Object.values(restaurants).flatMap(({ meals }) => meals)) {
        if (!mealsWithMenu.has(meal)) Object.assign(meal, { menuUrl: null, accessibleMenuUrl: null });
      }
    }),
);
