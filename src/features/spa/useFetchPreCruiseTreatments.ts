import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectIsOffline } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectSpaServices } from "#state/selectors/cruise";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { spaActions } from "./reducers";

const { getPreCruiseSpaTreatments } = spaActions;

/**
 * Loads a category's bookable treatments before the voyage. Loads them again when the connection is restored, or when
 * they were replaced by the content service's treatments, which can't be booked and have on-board prices. Returns
 * whether the treatments are loading.
 */
export function useFetchPreCruiseTreatments(serviceGroup: string) {
  const isOffline = useSelector(selectIsOffline);
  const shouldFetch = useSelector(selectUserIsPreCruise) && !isOffline;
  const services = useSelector(selectSpaServices);
  const service = services.find((candidate) => candidate.serviceGroup === serviceGroup);
  const treatments = service?.treatments ?? [];
  const isBookable = treatments.some(({ shipCodeSF }) => shipCodeSF);
  const dispatch = useDispatch();
  // Send the request before the first paint so that the page already shows the loading state.
  useLayoutEffect(() => {
    if (shouldFetch) dispatch(getPreCruiseSpaTreatments(serviceGroup));
  }, [dispatch, shouldFetch, serviceGroup]);
  // Request the treatments again if they were replaced. This also covers a response that was dropped because it arrived
  // before the list of categories.
  const areTreatmentsReplaced = shouldFetch && !!service && !isBookable;
  useLayoutEffect(() => {
    if (areTreatmentsReplaced) dispatch(getPreCruiseSpaTreatments(serviceGroup));
  }, [dispatch, areTreatmentsReplaced, serviceGroup]);
  // `areTreatmentsReplaced` is already true for an empty category. So the effect above doesn't run again when the
  // content service's treatments fill that category. Request the bookable ones here.
  const hasOnboardTreatments = areTreatmentsReplaced && treatments.length > 0;
  useLayoutEffect(() => {
    if (hasOnboardTreatments) dispatch(getPreCruiseSpaTreatments(serviceGroup));
  }, [dispatch, hasOnboardTreatments, serviceGroup]);
  return useIsWaitingFor([getPreCruiseSpaTreatments.type]);
}
