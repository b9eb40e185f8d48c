import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";

/** The ship doesn't have the accounts of past voyages. Without a connection the call is made and fails at once. */
export function selectCanLoadPastStatement(state: RootState) {
  const network = selectNetworkState(state);
  return network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.OFFLINE;
}
