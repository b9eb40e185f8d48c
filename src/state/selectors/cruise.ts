import type { RootState } from "../RootState";
import { createSelector, perArgumentCacheOptions } from "./createSelector";

export const selectCruise = (state: RootState) => state.cruise;
/** Restaurants by key, excluding hidden ones. */
export const selectRestaurants = createSelector([(state: RootState) => state.cruise.restaurants], (restaurants) =>
  Object.fromEntries(Object.entries(restaurants).filter(([, { display }]) => display)),
);
/** Price per guest for the last dining reservation. Null if it isn't known. */
export function selectLastReservationPrice(state: RootState) {
  const { restaurantCode = "", mealPeriod } = state.app.dining.lastReservationSubmission ?? {};
  const meals = selectRestaurants(state)[restaurantCode]?.meals;
  return meals?.find(({ meal }) => meal === mealPeriod?.toLowerCase())?.pricing ?? null;
}
export const selectPorts = (state: RootState) => state.cruise.ports;
export const selectPortById = createSelector(
  [selectPorts, (_state: RootState, id: string) => id],
  (ports, portId) => ports.filter(({ id }) => id === portId),
  perArgumentCacheOptions,
);
export const selectCartDetails = (state: RootState) => state.cruise.cart.details;
export const selectCartItemList = (state: RootState) => state.cruise.cart.itemList;
export const selectSpaServices = (state: RootState) => state.cruise.spa.services;
