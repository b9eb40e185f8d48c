import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/** Whether the guest's data is loaded, which each order must contain. Loads it if necessary. */
export function useIsGuestKnown() {
  const dispatch = useDispatch();
  const isGuestKnown = !!useSelector(selectCurrentUser);
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again when the connection is back
  useEffect(() => {
    if (!isGuestKnown) dispatch(getParty());
  }, [dispatch, isGuestKnown, isOffline]);
  return isGuestKnown;
}
