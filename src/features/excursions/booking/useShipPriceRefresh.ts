import { useCallback, useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { refreshShorexByDate } from "../actions";
import type { DatedExcursion } from "../selectors";

/**
 * Loads the ship's price if the guest is at the pier and the excursion still has its price from before the voyage. At
 * the pier, excursions are already booked with the ship, which has its own prices. `isFormMounted` is true once the
 * form has been shown. If a price has to be loaded after that, the page hides the form instead of unmounting it, so
 * that the guest's input isn't lost.
 */
export function useShipPriceRefresh(isAtPier: boolean, excursion?: DatedExcursion) {
  const outdatedDay = (isAtPier && excursion?.isPreCruise && excursion.departure.dateDprt.toISODate()) || undefined;
  const isFetchingPrices = useIsWaitingFor([WAITING_FOR.SHOREX_REFRESH]);
  const dispatch = useDispatch();
  const refresh = useCallback(
    () => dispatch(refreshShorexByDate({ date: outdatedDay, force: true })),
    [dispatch, outdatedDay],
  );
  // The effect may run after the first paint. Until then, show the page as loading, not as failed.
  const [requestedDay, setRequestedDay] = useState<string>();
  useEffect(() => {
    if (outdatedDay) refresh();
    setRequestedDay(outdatedDay);
  }, [outdatedDay, refresh]);
  const [isFormMounted, setIsFormMounted] = useState(false);
  if (excursion && !outdatedDay && !isFormMounted) setIsFormMounted(true);
  return {
    isPriceOutdated: !!outdatedDay,
    isRefreshing: isFetchingPrices || requestedDay !== outdatedDay,
    isFormMounted,
    refresh,
  };
}
