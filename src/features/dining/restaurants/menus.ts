import type { RestaurantMeal } from "#state/types/venues";

interface MenuOptions {
  /** Guests with a cruise see the ship's menus. Other guests see sample menus. */
  hasCruise: boolean;
  /** Whether to show the ship's menu if there is no sample menu. */
  hasSampleFallback?: boolean;
}

/** Returns the menus that a restaurant's page shows, each with the URL of its PDF if there is one. */
export const getVisibleMenus = (
  meals: readonly RestaurantMeal[],
  { hasCruise, hasSampleFallback = false }: MenuOptions,
) =>
  meals
    .filter(({ showMenu }) => showMenu)
    .map((meal) => ({
      ...meal,
      menuName: meal.menuName || meal.title || meal.meal,
      url: hasCruise ? meal.menuUrl : (meal.sampleMenuUrl ?? (hasSampleFallback ? meal.menuUrl : undefined)),
    }));
export type VisibleMenu = ReturnType<typeof getVisibleMenus>[number];
