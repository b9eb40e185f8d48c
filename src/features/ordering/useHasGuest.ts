import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getParty } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";

/** Whether the app knows for whom it orders: nothing is sent before. */
export function useHasGuest() {
  const dispatch = useDispatch();
  const hasGuest = !!useSelector(selectCurrentUser);
  useEffect(() => {
    if (!hasGuest) dispatch(getParty());
  }, [dispatch, hasGuest]);
  return hasGuest;
}
