import { useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Outlet, useLocation } from "react-router";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { fetchOrderingStatus, refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectRestaurants } from "#state/selectors/cruise";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { getWineList } from "./actions";
import { diningAndDrinksActions } from "./reducers";
import { selectDiningAndDrinks } from "./selectors";

const isEmptyObject = (value: object) => !Object.keys(value).length;

/**
 * Parent route for all dining pages. It loads the data that they need so that a link can open any of them directly.
 */
export function DiningLayout() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { key } = useLocation();
  const isOffline = useIsOffline();
  const guestId = useSelector(selectCurrentUser)?.userID;
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const hasCart = !!useSelector(selectFeatureFlags).DINING_PURCHASE_PRECRUISE && isPreCruise;

  // biome-ignore lint/correctness/useExhaustiveDependencies: load again on every page
  useEffect(() => {
    if (guestId) return;
    // Request the party from the ship, even before the voyage, because only this request returns guests who already
    // have an onboard id.
    dispatch(getParty());
    if (isPreCruise) dispatch(getPrecruisePartyAction());
  }, [dispatch, key, guestId, isPreCruise]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: load again on every page
  useEffect(() => {
    const state = store.getState();
    dispatch(getPreCruiseItineraryAction());
    dispatch(diningAndDrinksActions.fetchDiningAndDrinks({ force: isEmptyObject(selectDiningAndDrinks(state)) }));
    dispatch(refreshRestaurantsAction({ force: isEmptyObject(selectRestaurants(state)) }));
    dispatch(fetchOrderingStatus());
    dispatch(getWineList());
  }, [dispatch, store, key]);

  // Tables may have been taken while the app was offline. Before the voyage, the request contains the guest's id, so send
  // it again once the id is known.
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again when any of these values changes
  useEffect(() => {
    // Don't use `force`, even if no tables are loaded yet. It would restart a request that is still running.
    dispatch(refreshRestaurantAvailability());
  }, [dispatch, key, guestId, isOffline]);

  useEffect(() => {
    if (hasCart) dispatch(cartActions.getCart());
  }, [dispatch, hasCart]);

  return <Outlet />;
}
