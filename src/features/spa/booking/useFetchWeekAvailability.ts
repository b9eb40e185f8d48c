import { useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectIsOffline } from "#state/selectors/app";
import type { SpaTreatment } from "#state/types/spa";
import { spaActions } from "../reducers";
import type { SpaBookingDay } from "./daySlots";

/**
 * Loads the available times for the shown week. Requests each week only once, unless the connection has been lost in
 * the meantime.
 */
export function useFetchWeekAvailability(treatment: SpaTreatment | undefined, week: readonly SpaBookingDay[]) {
  const dispatch = useDispatch();
  const isOffline = useSelector(selectIsOffline);
  const requestedWeeksRef = useRef(new Set<string>());
  const { id: treatmentId, shipCodeSF } = treatment ?? {};
  const startDate = week[0]?.date.toFormat("yyyyMMdd");
  const endDate = week.at(-1)?.date.toFormat("yyyyMMdd");
  // Send the request before the first paint. Otherwise, the days would briefly look sold out.
  useLayoutEffect(() => {
    if (isOffline) return requestedWeeksRef.current.clear();
    if (!treatmentId || !shipCodeSF || !startDate || !endDate || requestedWeeksRef.current.has(startDate)) return;
    requestedWeeksRef.current.add(startDate);
    dispatch(
      spaActions.getPreCruiseSpaTreatmentAvailability({ treatmentId, shipCodeSF, startDate, endDate, force: true }),
    );
  }, [dispatch, isOffline, treatmentId, shipCodeSF, startDate, endDate]);
  // Remove the times when the page closes so that they don't appear for the next treatment.
  useLayoutEffect(
    () => () => {
      dispatch(spaActions.clearTreatmentAvailability());
    },
    [dispatch],
  );
}
