import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectIsOffline } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectSpaServices } from "#state/selectors/cruise";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { spaActions } from "../reducers";

const { getPreCruiseSpaTreatments } = spaActions;

/**
 * Before the voyage the booking service says what a category offers: it is asked when a page opens, when the connection
 * is back, and when the content service's treatments, which can't be booked, have taken the place of its own. True for
 * the moment until it is asked then: their prices are those on board.
 */
export function usePreCruiseTreatments(serviceGroup: string) {
  const isOffline = useSelector(selectIsOffline);
  const isAsked = useSelector(selectUserIsPreCruise) && !isOffline;
  const services = useSelector(selectSpaServices);
  const service = services.find((candidate) => candidate.serviceGroup === serviceGroup);
  const isBookable = !!service?.treatments?.some(({ shipCodeSF }) => shipCodeSF);
  const dispatch = useDispatch();
  const { send, isHeldBack } = usePatientDispatch(getPreCruiseSpaTreatments.type);
  // Before the first paint, so that the page opens as busy.
  useLayoutEffect(() => {
    if (isAsked) dispatch(getPreCruiseSpaTreatments(serviceGroup));
  }, [dispatch, isAsked, serviceGroup]);
  // An answer that came before the category was known has been lost.
  const isReplaced = isAsked && !!service && !isBookable;
  useLayoutEffect(() => {
    if (isReplaced) send(getPreCruiseSpaTreatments(serviceGroup));
  }, [send, isReplaced, serviceGroup]);
  return isHeldBack;
}
