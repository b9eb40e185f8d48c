import { useCallback, useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { selectIsOffline } from "#state/selectors/app";
import { selectActiveParty, selectUserIsPreCruise } from "#state/selectors/bookings";
import { useDispatchWithRetry } from "./useDispatchWithRetry";
import { useIsWaitingFor } from "./useIsWaitingFor";

/**
 * Returns the guests for whom the user may book. Loads them if the list is empty or the user isn't in it. `search`
 * loads them again.
 */
export function useBookingParty() {
  const party = useSelector(selectActiveParty);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const waitingIdentifier = isPreCruise ? getPrecruisePartyAction.type : WAITING_FOR.GET_BOOKING_PARTY;
  const isFetchingParty = useIsWaitingFor([waitingIdentifier]);
  const { send, isHeldBack } = useDispatchWithRetry(waitingIdentifier);
  const dispatch = useDispatch();
  const search = useCallback(() => {
    // `selectCurrentUser` finds a user with an ID on the ship only in the onboard party, even before the voyage. Load
    // that party, too.
    if (isPreCruise) dispatch(getParty());
    send(isPreCruise ? getPrecruisePartyAction({ force: true }) : getParty());
  }, [dispatch, send, isPreCruise]);
  const isPartyMissing = !party.length;
  const isPartyIncomplete = !useSelector(selectCurrentUser) || isPartyMissing;
  const isOffline = useSelector(selectIsOffline);
  // Start before the first paint, so that the page opens with a spinner.
  useLayoutEffect(() => {
    if (isPartyIncomplete && !isOffline) search();
  }, [isPartyIncomplete, isOffline, search]);
  return { party, isSearching: isPartyMissing && (isFetchingParty || isHeldBack), search };
}
