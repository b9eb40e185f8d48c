import { useCallback, useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { selectIsOffline } from "#state/selectors/app";
import { selectActiveParty, selectUserIsPreCruise } from "#state/selectors/bookings";
import { useDispatchWithRetry } from "./useDispatchWithRetry";
import { useIsWaitingFor } from "./useIsWaitingFor";

/** For whom a guest may book. Who travels along is asked for when nobody, or not the guest, is known; `search` asks once more. */
export function useBookingParty() {
  const party = useSelector(selectActiveParty);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const waitingIdentifier = isPreCruise ? getPrecruisePartyAction.type : WAITING_FOR.GET_BOOKING_PARTY;
  const isFetchingParty = useIsWaitingFor([waitingIdentifier]);
  const { send, isHeldBack } = useDispatchWithRetry(waitingIdentifier);
  const dispatch = useDispatch();
  const search = useCallback(() => {
    // A guest with an id on the ship is found in this one only, also before the voyage.
    if (isPreCruise) dispatch(getParty());
    send(isPreCruise ? getPrecruisePartyAction({ force: true }) : getParty());
  }, [dispatch, send, isPreCruise]);
  const isPartyMissing = !party.length;
  const isPartyIncomplete = !useSelector(selectCurrentUser) || isPartyMissing;
  const isOffline = useSelector(selectIsOffline);
  // Before the first paint, so that the page opens as busy.
  useLayoutEffect(() => {
    if (isPartyIncomplete && !isOffline) search();
  }, [isPartyIncomplete, isOffline, search]);
  return { party, isSearching: isPartyMissing && (isFetchingParty || isHeldBack), search };
}
