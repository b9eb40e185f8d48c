import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { useInterval } from "./useInterval";
import { useIsWaitingFor } from "./useIsWaitingFor";

/**
 * Calls `loadParty` every 30 seconds, because the request for the party may have failed. Skips this while a
 * request is running, because that would restart the request.
 */
export function useRetryParty(loadParty: () => void) {
  const isLoading = useIsWaitingFor([WAITING_FOR.GET_BOOKING_PARTY]);
  useInterval(() => !isLoading && loadParty(), TIME_CONSTANTS.THIRTY_SECONDS_MS);
}
