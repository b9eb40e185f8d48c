import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

const LOADING_ACTIONS = [getBoardingPassAction.type];

/** The passes of the next voyage. Given its booking number, those that aren't there are asked for, once. */
export function useNextBoardingPasses(bookingNumber?: string) {
  const dispatch = useDispatch();
  const passes = useSelector(selectNextBoardingPasses);
  const isLoading = useIsWaitingFor(LOADING_ACTIONS);
  const hasRequestedPassesRef = useRef(false);
  const hasPasses = passes.length > 0;
  const arePassesMissing = !!bookingNumber && !hasPasses && !isLoading;
  useEffect(() => {
    // A change of ship takes away those that have just come.
    if (hasPasses) hasRequestedPassesRef.current = false;
    if (!arePassesMissing || hasRequestedPassesRef.current) return;
    hasRequestedPassesRef.current = true;
    dispatch(getBoardingPassAction(bookingNumber));
  }, [arePassesMissing, hasPasses, bookingNumber, dispatch]);
  return { passes, isLoading };
}
