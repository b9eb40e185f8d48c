import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useInterval } from "#ui/hooks/useInterval";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

/** Returns whether the guest's data is loaded, and loads it if necessary. Every order must contain this data. */
export function useIsGuestKnown() {
  const dispatch = useDispatch();
  const isGuestKnown = !!useSelector(selectCurrentUser);
  const isOffline = useIsOffline();
  const isLoading = useIsWaitingFor([WAITING_FOR.GET_BOOKING_PARTY]);
  const loadGuest = () => {
    if (!isGuestKnown) dispatch(getParty());
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again after being offline
  useEffect(loadGuest, [isGuestKnown, isOffline]);
  // The request may have failed. Without a retry, the guest couldn't send the order until the page opens again.
  // Don't retry while a request is running, because that would restart it.
  useInterval(() => !isLoading && loadGuest(), TIME_CONSTANTS.THIRTY_SECONDS_MS);
  return isGuestKnown;
}
