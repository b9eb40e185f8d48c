import { useLayoutEffect, useRef } from "react";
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
  // Each time the content service's list arrives, it is a new object. If the category has just been added and is empty,
  // the response may have been dropped, because it arrived before the list of categories.
  const listToReplace = service && !isBookable ? (treatments.length ? treatments : "empty") : undefined;
  const lastRef = useRef<{ serviceGroup?: string; listToReplace?: unknown }>({});
  const dispatch = useDispatch();
  // Send the request before the first paint so that the page already shows the loading state.
  useLayoutEffect(() => {
    const last = lastRef.current;
    lastRef.current = { serviceGroup: shouldFetch ? serviceGroup : undefined, listToReplace };
    const isEmptyResponse = listToReplace === "empty" && !!last.listToReplace;
    const isReplaced = !!listToReplace && !isEmptyResponse;
    if (shouldFetch && (last.serviceGroup !== serviceGroup || isReplaced)) {
      dispatch(getPreCruiseSpaTreatments(serviceGroup));
    }
  }, [dispatch, shouldFetch, serviceGroup, listToReplace]);
  return useIsWaitingFor([getPreCruiseSpaTreatments.type]);
}
