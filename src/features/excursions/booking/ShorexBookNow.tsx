import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate } from "react-router";
import { FEATURE_STATES } from "#core/states";
import { cartActions } from "#state/actions/cart";
import { fetchPurchasesAction, getGatewayInfo } from "#state/actions/purchases";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { LifeRing } from "#ui/errors/LifeRing";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { shorexClearErrors } from "../actions";
import { ExcursionsLoadError } from "../catalogue/ExcursionsLoadError";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import { ExcursionBooking } from "./ExcursionBooking";
import { useShipPriceRefresh } from "./useShipPriceRefresh";

/** Page for booking an excursion. Before the voyage, the guest pays by card or adds the excursion to the cart. */
export const ShorexBookNow = withErrorBoundary(
  function ShorexBookNow() {
    const { excursion, isSearching } = useFetchRouteExcursion();
    const featureState = useFeatureState();
    const isAtPier = featureState === FEATURE_STATES.PRE_BOARDING;
    const { isPriceOutdated, isRefreshing, isFormMounted, refresh } = useShipPriceRefresh(isAtPier, excursion);
    const { party, isSearching: isSearchingParty, search: searchParty } = useBookingParty();
    useFetchBookingData();
    if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) return <AddBookingModal />;
    if (isSearching || (excursion && isSearchingParty)) return <LoadingOverlay display />;
    // At the pier, excursions get new ids from the ship, so the id in the URL may be outdated. Redirect to the
    // catalogue, where the guest can find the excursion.
    if (!excursion) return isAtPier ? <Navigate to="/shorex" replace /> : <LifeRing offShipProtection />;
    if (!party.length) return <ExcursionsLoadError onRetry={searchParty} />;
    return (
      <>
        {isPriceOutdated && (isRefreshing ? <LoadingOverlay display /> : <ExcursionsLoadError onRetry={refresh} />)}
        {isFormMounted && (
          <div style={{ display: isPriceOutdated ? "none" : "contents" }}>
            {/* Keyed by tour so that the form keeps its values when the guest selects another departure time. */}
            <ExcursionBooking key={excursion.nbrTour} excursion={excursion} party={party} />
          </div>
        )}
      </>
    );
  },
  <LifeRing offShipProtection />,
);

/** Clears old booking errors. Before the voyage, also loads the card gateway's settings, the cart and the purchases. */
function useFetchBookingData() {
  const dispatch = useDispatch();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isOffline = useIsOffline();
  useEffect(() => {
    dispatch(shorexClearErrors());
  }, [dispatch]);
  useEffect(() => {
    if (!isPreCruise || isOffline) return;
    dispatch(getGatewayInfo());
    dispatch(cartActions.getCart());
    // Always reload the purchases, because another member of the party may have just paid on their own device.
    dispatch(fetchPurchasesAction({ force: true }));
  }, [dispatch, isPreCruise, isOffline]);
}
