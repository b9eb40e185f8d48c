import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { useOnResume } from "#ui/hooks/useOnResume";

/** Before the voyage others of the booking may have bought something while the guest was in another app. */
export function useOthersPurchases() {
  const dispatch = useDispatch();
  useOnResume(useCallback(() => dispatch(fetchPurchasesAction({ force: true })), [dispatch]));
}
