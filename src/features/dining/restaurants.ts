import { createReducer } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { logApp } from "#core/loggers";
import { pathSegmentAfter } from "#core/text";
import { initialState } from "#state/initialState";
import { normalizeMeals, restaurantImageRefs } from "#state/rules/content";
import type { ContentRecord } from "#state/shapes/content";
import type { Restaurant, RestaurantMeal } from "#state/shapes/venues";
import { populateMenus, populateRestaurants } from "./actions";

type Restaurants = Record<string, Restaurant>;

type DiningRecord = ContentRecord<
  Omit<Restaurant, "restaurantKey" | "name" | "location" | "images" | "sortOrder" | "isDiningRoom" | "display"> & {
    order?: number;
    sampleMenu?: FileRef;
  }
>;
/** The path of a restaurant's record, bare or as lounges and venues are named. */
type RecordRef = string | { pathRef: string };
const pathOf = (reference: RecordRef) => (typeof reference === "string" ? reference : reference.pathRef);
const keyIn = (reference: RecordRef) => pathSegmentAfter(pathOf(reference), "dining");

/** Where a restaurant lies on a ship. */
interface Placement {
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
function withSampleMenu(meals: RestaurantMeal[], sampleMenuUrl?: string) {
  const shown = ["dinner", "lunch"].find((name) => meals.some(({ meal, showMeal }) => meal === name && showMeal));
  return sampleMenuUrl ? meals.map((meal) => (meal.meal === shown ? { ...meal, sampleMenuUrl } : meal)) : meals;
}

function toRestaurant(restaurantKey: string, record: DiningRecord, location?: string): Omit<Restaurant, "display"> {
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
    meals: withSampleMenu(normalizeMeals(data.meals), resolveFileRef(data, "sampleMenu", files)?.path),
    secondaryFlowId: data.secondaryFlowId,
    shortDescription: data.shortDescription,
    showLocation: data.showLocation,
    sortOrder: order,
  };
}

/** Those of the guest's ship, each with its place there, or all there are. */
function readRestaurants({ restaurants, noCruise }: ReturnType<typeof populateRestaurants>) {
  if (noCruise) {
    return ((restaurants ?? []) as DiningRecord[]).map((record) => () => toRestaurant(record.id, record));
  }
  const { data, references } = (restaurants ?? {}) as Partial<ContentRecord<{ restaurants?: Placement[] }>>;
  return (data?.restaurants ?? []).map(
    ({ restaurant, location }) =>
      () =>
        toRestaurant(keyIn(restaurant), references?.[pathOf(restaurant)] as DiningRecord, location),
  );
}

/** The menus come by an answer of their own, which may be a while: until then those of before stay. */
const withFormerMenus = (meals: RestaurantMeal[], former?: Restaurant) =>
  meals.map((meal) => {
    const { menuUrl, accessibleMenuUrl } = former?.meals.find((other) => other.meal === meal.meal) ?? {};
    return { ...meal, menuUrl, accessibleMenuUrl };
  });

export const restaurantsReducer = createReducer(initialState.cruise.restaurants, (builder) =>
  builder
    .addCase(populateRestaurants, (former, action) => {
      const restaurants: Restaurants = {};
      for (const read of readRestaurants(action)) {
        try {
          const restaurant = read();
          const known = former[restaurant.restaurantKey];
          restaurants[restaurant.restaurantKey] = {
            ...restaurant,
            meals: withFormerMenus(restaurant.meals, known),
            display: known?.display ?? true,
          };
        } catch (error) {
          logApp("error processing restaurant", error);
        }
      }
      return restaurants;
    })
    .addCase(populateMenus, (restaurants, { menus }) => {
      const served = new Set<RestaurantMeal>();
      for (const { data, files } of menus as Menu[]) {
        try {
          const restaurant = restaurants[keyIn(data.restaurant)];
          if (!restaurant) throw new Error(`No restaurant ${pathOf(data.restaurant)}`);
          const meal = restaurant.meals.find(({ meal }) => meal === data.meal.toLowerCase());
          if (!meal) continue;
          meal.menuUrl = resolveFileRef(data, "menu", files)?.path ?? null;
          meal.accessibleMenuUrl = resolveFileRef(data, "accessibleMenu", files)?.path ?? null;
          served.add(meal);
        } catch (error) {
          logApp("Error populating menu for restaurant", data, error);
        }
      }
      for (const meal of Object.values(restaurants).flatMap(({ meals }) => meals)) {
        if (!served.has(meal)) Object.assign(meal, { menuUrl: null, accessibleMenuUrl: null });
      }
    }),
);
