import { useCallback, useLayoutEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectActiveParty, selectUserIsPreCruise } from "#state/selectors/bookings";
import { useIsWaitingFor } from "./useIsWaitingFor";

/**
 * Returns the guests that the user can make bookings for. Loads the list if it is empty or doesn't include the user.
 * `search` reloads the list.
 */
export function useBookingParty() {
  const party = useSelector(selectActiveParty);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isFetchingParty = useIsWaitingFor([isPreCruise ? getPrecruisePartyAction.type : WAITING_FOR.GET_BOOKING_PARTY]);
  const store = useStore<RootState>();
  const search = useCallback(() => {
    // `force` would restart a request that is still running, e.g. the one that was sent at the sign-in.
    const isIdle = (name: string) => !selectIsWaitingForAny(store.getState(), [name]);
    // Some users have an ID on the ship even before the voyage. `selectCurrentUser` finds them only in the onboard
    // party, so always load that party, too.
    store.dispatch(getParty({ force: isIdle(WAITING_FOR.GET_BOOKING_PARTY) }));
    if (isPreCruise) store.dispatch(getPrecruisePartyAction({ force: isIdle(getPrecruisePartyAction.type) }));
  }, [store, isPreCruise]);
  const isPartyMissing = !party.length;
  const isPartyIncomplete = !useSelector(selectCurrentUser) || isPartyMissing;
  // Start loading before the first paint so that the page opens with a spinner.
  useLayoutEffect(() => {
    if (isPartyIncomplete) search();
  }, [isPartyIncomplete, search]);
  return { party, isSearching: isPartyMissing && isFetchingParty, search };
}
