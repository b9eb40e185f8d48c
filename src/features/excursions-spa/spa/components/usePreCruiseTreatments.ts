import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectSpaServices } from "#state/selectors/cruise";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { spaActions } from "../reducers";

const { getPreCruiseSpaTreatments } = spaActions;

/**
 * Before the voyage the booking service says what a category offers: it is asked when a page opens, and again when the
 * content service's treatments, which can't be booked, have taken the place of its own.
 */
export function usePreCruiseTreatments(serviceGroup: string) {
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const services = useSelector(selectSpaServices);
  const service = services.find((candidate) => candidate.serviceGroup === serviceGroup);
  const isBookable = !!service?.treatments?.some(({ shipCodeSF }) => shipCodeSF);
  const dispatch = useDispatch();
  const { send } = usePatientDispatch(getPreCruiseSpaTreatments.type);
  // Before the first paint, so that the page opens as busy.
  useLayoutEffect(() => {
    if (isPreCruise) dispatch(getPreCruiseSpaTreatments(serviceGroup));
  }, [dispatch, isPreCruise, serviceGroup]);
  // An answer that came before the category was known has been lost.
  const isReplaced = isPreCruise && !!service && !isBookable;
  useLayoutEffect(() => {
    if (isReplaced) send(getPreCruiseSpaTreatments(serviceGroup));
  }, [send, isReplaced, serviceGroup]);
}
