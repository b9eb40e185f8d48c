import { useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { fetchOrderingStatus, refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectDiningAndDrinks, selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectRestaurants } from "#state/selectors/cruise";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { getWineList } from "./actions";
import { diningAndDrinksActions } from "./reducers";

const isEmptyObject = (value: object) => !Object.keys(value).length;

/** Around every dining page: has all fetched that any of them shows, so that a link may lead to each. */
export function DiningLayout() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { key } = useLocation();
  const isOffline = useIsOffline();
  const guestId = useSelector(selectCurrentUser)?.userID;
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const hasCart = !!useSelector(selectFeatureFlags).DINING_PURCHASE_PRECRUISE && isPreCruise;

  // biome-ignore lint/correctness/useExhaustiveDependencies: again on every page, and when the connection is back
  useEffect(() => {
    if (guestId) return;
    // A guest with an id on the ship is found in this one only, also before the voyage.
    dispatch(getParty());
    if (isPreCruise) dispatch(getPrecruisePartyAction());
  }, [dispatch, key, guestId, isPreCruise, isOffline]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the same
  useEffect(() => {
    const state = store.getState();
    dispatch(getPreCruiseItineraryAction());
    dispatch(diningAndDrinksActions.fetchDiningAndDrinks({ force: isEmptyObject(selectDiningAndDrinks(state)) }));
    dispatch(refreshRestaurantsAction({ force: isEmptyObject(selectRestaurants(state)) }));
    dispatch(fetchOrderingStatus());
    dispatch(getWineList());
  }, [dispatch, store, key, isOffline]);

  // Before the voyage free tables are asked for in the guest's name.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same, and once the guest is known
  useEffect(() => {
    const force = !store.getState().cruise.restaurantAvailability.length;
    dispatch(refreshRestaurantAvailability({ force }));
  }, [dispatch, store, key, guestId, isOffline]);

  useEffect(() => {
    if (hasCart) dispatch(cartActions.getCart());
  }, [dispatch, hasCart]);

  return <Outlet />;
}
