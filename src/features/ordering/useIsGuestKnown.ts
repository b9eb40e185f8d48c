import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useRetryParty } from "#ui/hooks/useRetryParty";

/** Returns whether the guest's data is loaded, and loads it if necessary. Every order must contain this data. */
export function useIsGuestKnown() {
  const dispatch = useDispatch();
  const isGuestKnown = !!useSelector(selectCurrentUser);
  const isOffline = useIsOffline();
  const loadGuest = () => {
    if (!isGuestKnown) dispatch(getParty());
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again after being offline
  useEffect(loadGuest, [isGuestKnown, isOffline]);
  useRetryParty(loadGuest);
  return isGuestKnown;
}
