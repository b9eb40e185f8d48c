import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { refreshRestaurantsAction } from "#state/actions/dining";
import type { RootState } from "#state/RootState";

/** The ship's restaurants, whose names and places the orders show. They are fetched when they aren't there. */
export function useRestaurants() {
  const dispatch = useDispatch();
  const restaurants = useSelector((state: RootState) => state.cruise.restaurants);
  const areRestaurantsMissing = !Object.keys(restaurants).length;
  useEffect(() => {
    if (areRestaurantsMissing) dispatch(refreshRestaurantsAction({ force: true }));
  }, [dispatch, areRestaurantsMissing]);
  return restaurants;
}
