import { useCallback, useEffect, useState } from "react";
import { WAITING_FOR } from "#core/waitingFor";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { refreshShorexByDate } from "../actions";
import type { DatedExcursion } from "../selectors";

/**
 * Replaces a price from before the voyage with the ship's price when the guest is at the pier, because bookings then
 * already go to the ship. The booking form is first shown with the current price. After that, `isFormMounted` stays
 * true: if the price has to be loaded again, the page only hides the form, so that the guest's input isn't lost.
 */
export function useShipPriceRefresh(isAtPier: boolean, excursion?: DatedExcursion) {
  const outdatedDay = (isAtPier && excursion?.isPreCruise && excursion.departure.dateDprt.toISODate()) || undefined;
  const isFetchingPrices = useIsWaitingFor([WAITING_FOR.SHOREX_REFRESH]);
  const { send, isHeldBack } = useDispatchWithRetry(WAITING_FOR.SHOREX_REFRESH);
  const refresh = useCallback(() => send(refreshShorexByDate({ date: outdatedDay, force: true })), [send, outdatedDay]);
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
    isRefreshing: isFetchingPrices || isHeldBack || requestedDay !== outdatedDay,
    isFormMounted,
    refresh,
  };
}
