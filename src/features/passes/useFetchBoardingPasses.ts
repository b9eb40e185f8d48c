import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsOffline } from "#ui/hooks/useIsOffline";

/**
 * Loads a booking's boarding passes when the page opens, and again after being offline. If the guest's ship changes, the
 * app removes the stored passes, so this hook loads them again. The effect also runs when passes arrive, but then the
 * call's throttle drops the action.
 */
export function useFetchBoardingPasses(bookingNumber?: string) {
  const dispatch = useDispatch();
  const hasPasses = useSelector(selectNextBoardingPasses).length > 0;
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again when the passes are removed or after being offline
  useLayoutEffect(() => {
    if (bookingNumber) dispatch(getBoardingPassAction(bookingNumber));
  }, [dispatch, bookingNumber, hasPasses, isOffline]);
}
