import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses } from "#state/selectors/bookings";

/**
 * Loads a booking's boarding passes when the page opens. If the guest's ship changes, the app removes the stored
 * passes, so this hook loads them again. The effect also runs when passes arrive, but then the call's throttle drops
 * the action.
 */
export function useFetchBoardingPasses(bookingNumber?: string) {
  const dispatch = useDispatch();
  const hasPasses = useSelector(selectNextBoardingPasses).length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again when the passes are removed
  useLayoutEffect(() => {
    if (bookingNumber) dispatch(getBoardingPassAction(bookingNumber));
  }, [dispatch, bookingNumber, hasPasses]);
}
