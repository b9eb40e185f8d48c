import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";

/**
 * Whether to request a past statement. The ship's server doesn't have it. Without a connection, the request is made and
 * fails right away, so that the page can show the error.
 */
export function selectCanLoadPastStatement(state: RootState) {
  const network = selectNetworkState(state);
  return network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.OFFLINE;
}
