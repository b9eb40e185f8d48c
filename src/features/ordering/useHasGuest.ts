import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/** Whether the app knows for whom it orders: nothing is sent before. */
export function useHasGuest() {
  const dispatch = useDispatch();
  const hasGuest = !!useSelector(selectCurrentUser);
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: again when the connection is back
  useEffect(() => {
    if (!hasGuest) dispatch(getParty());
  }, [dispatch, hasGuest, isOffline]);
  return hasGuest;
}
