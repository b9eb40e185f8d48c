import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { refreshRestaurantsAction } from "#state/actions/dining";
import type { RootState } from "#state/RootState";

/**
 * Returns the ship's restaurants, because orders show their names and locations. Loads the restaurants if necessary.
 */
export function useRestaurants() {
  const dispatch = useDispatch();
  const restaurants = useSelector((state: RootState) => state.cruise.restaurants);
  const areRestaurantsMissing = !Object.keys(restaurants).length;
  useEffect(() => {
    if (areRestaurantsMissing) dispatch(refreshRestaurantsAction({ force: true }));
  }, [dispatch, areRestaurantsMissing]);
  return restaurants;
}
