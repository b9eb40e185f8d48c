import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FEATURE_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { startGetContacts } from "../chat/actions";

/**
 * Loads the contacts when the guest joins the ship's network. They are missing if the guest opened the chat ashore,
 * because only the ship's server has them.
 */
export function useFetchMissingContacts() {
  const dispatch = useDispatch();
  const areContactsMissing = useSelector(
    (state: RootState) => !state.chat.contacts && selectUserFeatureState(state) === FEATURE_STATES.ON_SHIP_AUTH,
  );
  useLayoutEffect(() => {
    if (areContactsMissing) dispatch(startGetContacts());
  }, [dispatch, areContactsMissing]);
}
