import type { RestaurantMeal } from "#state/types/venues";

/** The menus there are to show: who has a cruise sees those of the ship, the others a sample. */
export const getVisibleMenus = (meals: readonly RestaurantMeal[], hasCruise: boolean, fallsBack: boolean) =>
  meals
    .filter(({ showMenu }) => showMenu)
    .map((meal) => ({
      ...meal,
      menuName: meal.menuName || meal.title || meal.meal,
      url: hasCruise ? meal.menuUrl : (meal.sampleMenuUrl ?? (fallsBack ? meal.menuUrl : undefined)),
    }));
export type VisibleMenu = ReturnType<typeof getVisibleMenus>[number];
