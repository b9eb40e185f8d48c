import { useSelector } from "react-redux";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { fetchFcc } from "../actions";
import { isActiveCredit } from "./isActiveCredit";
import { selectFutureCruiseCredits, selectFutureCruiseDeposits, selectOnboardCredits } from "./selectors";

/** Returns the credits and deposits that the guest can use for another booking. */
export function useAvailableCredits() {
  const credits = useSelector(selectFutureCruiseCredits);
  const deposits = useSelector(selectFutureCruiseDeposits);
  const onboard = useSelector(selectOnboardCredits);
  const isFetchingCredits = useIsWaitingFor([fetchFcc.type]);
  return {
    credits: credits.filter(isActiveCredit),
    deposits: deposits.filter(isActiveCredit),
    onboard: onboard.filter(isActiveCredit),
    /** False during a refetch so that the known credits stay visible. */
    isLoading: isFetchingCredits && !credits.length && !deposits.length && !onboard.length,
  };
}
