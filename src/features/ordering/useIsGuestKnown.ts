import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/** Returns whether the guest's data is loaded, and loads it if necessary. Every order must contain this data. */
export function useIsGuestKnown() {
  const dispatch = useDispatch();
  const isGuestKnown = !!useSelector(selectCurrentUser);
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again after being offline
  useEffect(() => {
    if (!isGuestKnown) dispatch(getParty());
  }, [dispatch, isGuestKnown, isOffline]);
  return isGuestKnown;
}
