import { useEffect, useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import { cartActions } from "#state/actions/cart";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { selectNetworkState } from "#state/selectors/app";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { spaActions } from "../reducers";
import { useFetchPreCruiseTreatments } from "../useFetchPreCruiseTreatments";

const ON_BOARD_REQUESTS = [spaActions.getPreCruiseSpaTreatmentAvailability.type];
const PRE_CRUISE_REQUESTS = [
  ...ON_BOARD_REQUESTS,
  getPreCruiseItineraryAction.type,
  spaActions.getPreCruiseSpaTreatments.type,
  cartActions.getCart.type,
  fetchPurchasesAction.type,
];

interface FetchOptions {
  isPreCruise: boolean;
  serviceGroup: string;
  /** Whether the days of the voyage are known. */
  hasDays: boolean;
}

/** Loads the data that the form needs before the voyage. Returns whether any of the form's data is still loading. */
export function useFetchSpaBookingData({ isPreCruise, serviceGroup, hasDays }: FetchOptions) {
  const dispatch = useDispatch();
  const isOffline = useIsOffline();
  const isOnCloud = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  useFetchPreCruiseTreatments(serviceGroup);
  useEffect(() => {
    if (!isPreCruise || isOffline) return;
    dispatch(cartActions.getCart());
    // Always reload the purchases, because another member of the party may have just paid for a treatment on their own
    // device.
    dispatch(fetchPurchasesAction({ force: true }));
  }, [dispatch, isPreCruise, isOffline]);
  // Only the cloud provides the itinerary before the voyage.
  const shouldFetchItinerary = isPreCruise && isOnCloud && !hasDays;
  // Use a layout effect so that the page shows the loading state from the first paint.
  useLayoutEffect(() => {
    if (shouldFetchItinerary) dispatch(getPreCruiseItineraryAction());
  }, [dispatch, shouldFetchItinerary]);
  return useIsWaitingFor(isPreCruise ? PRE_CRUISE_REQUESTS : ON_BOARD_REQUESTS);
}
