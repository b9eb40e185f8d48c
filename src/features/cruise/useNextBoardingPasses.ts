import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

const LOADING = [getBoardingPassAction.type];

/** The passes of the next voyage. Given its booking number, those that aren't there are asked for, once. */
export function useNextBoardingPasses(bookingNumber?: string) {
  const dispatch = useDispatch();
  const passes = useSelector(selectNextBoardingPasses);
  const isLoading = useIsWaitingFor(LOADING);
  const hasAsked = useRef(false);
  const hasPasses = passes.length > 0;
  const isMissing = !!bookingNumber && !hasPasses && !isLoading;
  useEffect(() => {
    // A change of ship takes away those that have just come.
    if (hasPasses) hasAsked.current = false;
    if (!isMissing || hasAsked.current) return;
    hasAsked.current = true;
    dispatch(getBoardingPassAction(bookingNumber));
  }, [isMissing, hasPasses, bookingNumber, dispatch]);
  return { passes, isLoading };
}
