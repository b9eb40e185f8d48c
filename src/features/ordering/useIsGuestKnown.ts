import { useCallback, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { useRetryParty } from "#ui/hooks/useRetryParty";

/** Returns whether the guest's data is loaded, and loads it if necessary. Every order must contain this data. */
export function useIsGuestKnown() {
  const dispatch = useDispatch();
  const isGuestKnown = !!useSelector(selectCurrentUser);
  const loadGuest = useCallback(() => {
    if (!isGuestKnown) dispatch(getParty());
  }, [dispatch, isGuestKnown]);
  useEffect(loadGuest, [loadGuest]);
  useRetryParty(loadGuest);
  return isGuestKnown;
}
