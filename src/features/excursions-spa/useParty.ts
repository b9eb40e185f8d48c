import { useCallback, useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty, getPrecruisePartyAction } from "#state/actions/account";
import { selectCurrentUser } from "#state/selectors/account";
import { selectIsOffline } from "#state/selectors/app";
import { selectActiveParty, selectUserIsPreCruise } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";

/** For whom a guest may book. Who travels along is asked for when nobody, or not the guest, is known; `search` asks once more. */
export function useParty() {
  const party = useSelector(selectActiveParty);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const waitingFor = isPreCruise ? getPrecruisePartyAction.type : WAITING_FOR.GET_BOOKING_PARTY;
  const isWaiting = useIsWaitingFor([waitingFor]);
  const { send, isHeldBack } = usePatientDispatch(waitingFor);
  const dispatch = useDispatch();
  const search = useCallback(() => {
    // A guest with an id on the ship is found in this one only, also before the voyage.
    if (isPreCruise) dispatch(getParty());
    send(isPreCruise ? getPrecruisePartyAction({ force: true }) : getParty());
  }, [dispatch, send, isPreCruise]);
  const isMissing = !party.length;
  const isIncomplete = !useSelector(selectCurrentUser) || isMissing;
  const isOffline = useSelector(selectIsOffline);
  // Before the first paint, so that the page opens as busy.
  useLayoutEffect(() => {
    if (isIncomplete && !isOffline) search();
  }, [isIncomplete, isOffline, search]);
  return { party, isSearching: isMissing && (isWaiting || isHeldBack), search };
}
