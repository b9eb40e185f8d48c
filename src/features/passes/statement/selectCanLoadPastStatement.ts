import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";

/**
 * Whether to request a past statement. The ship's server has no past statements. Without a connection, the request is
 * sent anyway: it fails right away, and the page shows the error.
 */
export function selectCanLoadPastStatement(state: RootState) {
  const network = selectNetworkState(state);
  return network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.OFFLINE;
}
