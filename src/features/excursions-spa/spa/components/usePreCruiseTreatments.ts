import { useLayoutEffect, useRef } from "react";
import { useSelector } from "react-redux";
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
  const treatments = services.find((service) => service.serviceGroup === serviceGroup)?.treatments;
  const isBookable = !!treatments?.some(({ shipCodeSF }) => shipCodeSF);
  const { send } = usePatientDispatch(getPreCruiseSpaTreatments.type);
  const asked = useRef<string>(undefined);
  // Before the first paint, so that the page opens as busy.
  useLayoutEffect(() => {
    if (!isPreCruise || (isBookable && asked.current === serviceGroup)) return;
    asked.current = serviceGroup;
    send(getPreCruiseSpaTreatments(serviceGroup));
  }, [send, isPreCruise, isBookable, serviceGroup]);
}
