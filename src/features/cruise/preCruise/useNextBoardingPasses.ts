import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

const LOADING_ACTIONS = [getBoardingPassAction.type];

/** Returns the boarding passes for the next voyage. If `bookingNumber` is given, loads missing passes once. */
export function useNextBoardingPasses(bookingNumber?: string) {
  const dispatch = useDispatch();
  const passes = useSelector(selectNextBoardingPasses);
  const isLoading = useIsWaitingFor(LOADING_ACTIONS);
  const hasRequestedPassesRef = useRef(false);
  const hasPasses = passes.length > 0;
  const arePassesMissing = !!bookingNumber && !hasPasses && !isLoading;
  useEffect(() => {
    // If the guest's ship changes, the app removes the passes. Allow another request so that they are loaded again.
    if (hasPasses) hasRequestedPassesRef.current = false;
    if (!arePassesMissing || hasRequestedPassesRef.current) return;
    hasRequestedPassesRef.current = true;
    dispatch(getBoardingPassAction(bookingNumber));
  }, [arePassesMissing, hasPasses, bookingNumber, dispatch]);
  return { passes, isLoading };
}
