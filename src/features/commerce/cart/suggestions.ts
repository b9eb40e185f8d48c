import { parseIsoUtc } from "#core/time";
import type { Cart } from "#state/types/cart";
import type { Excursion } from "#state/types/excursions";
import type { SpaService, SpaTreatment } from "#state/types/spa";
import type { Restaurant, RestaurantAvailability } from "#state/types/venues";
import { getCartExcursions } from "./cartTotals";

export type Suggestion =
  | { type: "dining"; restaurant: Restaurant }
  | { type: "shorex"; excursion: Excursion }
  | { type: "spa"; treatment: SpaTreatment & { serviceGroup: string } };

interface SuggestionSources {
  restaurants: readonly Restaurant[];
  availability: readonly RestaurantAvailability[];
  excursions: readonly Excursion[];
  services: readonly SpaService[];
}

/** Kinds of items to suggest, depending on the kind that was just added. Only the first kind with results is shown. */
const SUGGESTION_PRIORITIES = {
  DINING: ["dining", "shorex", "spa"],
  EXCURSION: ["shorex", "spa", "dining"],
  SPA: ["spa", "shorex", "dining"],
} as const;

const hasFreeTable = (
  { restaurantKey, secondaryFlowId }: Restaurant,
  availability: readonly RestaurantAvailability[],
) =>
  availability
    .filter(
      ({ restaurantCode, restaurantId }) =>
        restaurantCode === restaurantKey || (!!restaurantId && String(restaurantId) === String(secondaryFlowId)),
    )
    .flatMap(({ diningDays }) => Object.values(diningDays))
    .flatMap(({ diningAvailabilityList }) => diningAvailabilityList)
    .some(({ mealPeriod, availablePlaces }) => !!mealPeriod && !!availablePlaces);

// Ranges of list entries to suggest, as arguments for `slice`. Excursions and treatments are suggested from the third
// on. This is intended.
const FIRST_TWO = [0, 2] as const;
const THIRD_AND_FOURTH = [2, 4] as const;

const toIsoDay = (isoDate: string) => parseIsoUtc(isoDate).toISODate();

/**
 * Returns up to two suggestions that go well with the most recently added item. Skips items that are already in the
 * cart.
 */
export function getCartSuggestions({ details, itemList }: Cart, offered: SuggestionSources): Suggestion[] {
  const kinds = SUGGESTION_PRIORITIES[itemList.at(-1)?.type as keyof typeof SUGGESTION_PRIORITIES] ?? [];
  const cartExcursionDays = getCartExcursions(details).map(({ serviceDate }) => toIsoDay(serviceDate));
  // After a new sign-in, `itemList` has no restaurant codes, so also compare the ids.
  const isRestaurantInCart = ({ restaurantKey, secondaryFlowId }: Restaurant) =>
    itemList.some(({ restaurantCode }) => restaurantCode === restaurantKey) ||
    details.guestDiningItems?.some(({ restaurantId }) => String(restaurantId) === String(secondaryFlowId));
  const treatmentIds = (details.guestSpaItems ?? []).map(({ treatmentId }) => String(treatmentId));

  const lists = {
    dining: () =>
      offered.restaurants
        .filter((restaurant) => !isRestaurantInCart(restaurant))
        .filter((restaurant) => restaurant.bookable && hasFreeTable(restaurant, offered.availability))
        .slice(...FIRST_TWO)
        .map((restaurant) => ({ type: "dining" as const, restaurant })),
    shorex: () =>
      offered.excursions
        .filter(({ departure }) => departure.okToBook && !cartExcursionDays.includes(toIsoDay(departure.dateDprt)))
        // Suggest each tour only once, not each of its departures.
        .filter(({ nbrTour }, index, all) => all.findIndex((other) => other.nbrTour === nbrTour) === index)
        .slice(...THIRD_AND_FOURTH)
        .map((excursion) => ({ type: "shorex" as const, excursion })),
    spa: () =>
      offered.services
        .flatMap(({ serviceGroup, treatments = [] }) => treatments.map((treatment) => ({ ...treatment, serviceGroup })))
        .filter(({ id }) => !treatmentIds.includes(String(id)))
        .slice(...THIRD_AND_FOURTH)
        .map((treatment) => ({ type: "spa" as const, treatment })),
  };
  for (const kind of kinds) {
    const found = lists[kind]();
    if (found.length) return found;
  }
  return [];
}
