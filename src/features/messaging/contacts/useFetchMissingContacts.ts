import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FEATURE_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { startGetContacts } from "../chat/actions";

/** Only the ship knows the guest's contacts: who has opened the chat ashore gets them on joining its network. */
export function useFetchMissingContacts() {
  const dispatch = useDispatch();
  const areContactsMissing = useSelector(
    (state: RootState) => !state.chat.contacts && selectUserFeatureState(state) === FEATURE_STATES.ON_SHIP_AUTH,
  );
  useLayoutEffect(() => {
    if (areContactsMissing) dispatch(startGetContacts());
  }, [dispatch, areContactsMissing]);
}
