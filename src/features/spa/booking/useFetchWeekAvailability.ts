import { useCallback, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { selectIsOffline } from "#state/selectors/app";
import type { SpaTreatment } from "#state/types/spa";
import { spaActions } from "../reducers";
import type { SpaBookingDay } from "./daySlots";

/**
 * Loads the available times for the shown week. When the guest returns to a week, requests its times again only if they
 * are missing, e.g. after a failed request, or if the connection has been lost in the meantime. Returns a function that
 * requests missing times for the shown week.
 */
export function useFetchWeekAvailability(treatment: SpaTreatment | undefined, week: readonly SpaBookingDay[]) {
  const dispatch = useDispatch();
  const isOffline = useSelector(selectIsOffline);
  const requestedWeeksRef = useRef(new Set<string>());
  const { id: treatmentId, shipCodeSF } = treatment ?? {};
  const startDate = week[0]?.date.toFormat("yyyyMMdd");
  const endDate = week.at(-1)?.date.toFormat("yyyyMMdd");
  const hasLoaded = week.some(({ serviceDate }) => serviceDate);
  const fetchMissingTimes = useCallback(() => {
    if (isOffline) return requestedWeeksRef.current.clear();
    if (!treatmentId || !shipCodeSF || !startDate || !endDate) return;
    const isFirstRequest = !requestedWeeksRef.current.has(startDate);
    if (!isFirstRequest && hasLoaded) return;
    requestedWeeksRef.current.add(startDate);
    // Without `force`, the throttle drops the request if the previous one is still running or has just succeeded.
    const request = { treatmentId, shipCodeSF, startDate, endDate, force: isFirstRequest };
    dispatch(spaActions.getPreCruiseSpaTreatmentAvailability(request));
  }, [dispatch, isOffline, treatmentId, shipCodeSF, startDate, endDate, hasLoaded]);
  // Send the request before the first paint. Otherwise, the days would briefly look sold out.
  useLayoutEffect(fetchMissingTimes, [fetchMissingTimes]);
  // Remove the times when the page closes so that they don't appear for the next treatment.
  useLayoutEffect(
    () => () => {
      dispatch(spaActions.clearTreatmentAvailability());
    },
    [dispatch],
  );
  return fetchMissingTimes;
}
