import { NETWORK_STATES } from "#core/states";
import { selectNetworkState } from "#state/selectors/app";
import { useSettledSelector } from "./useSettledSelector";

/** For who asks again when the connection is back. */
export const useIsOffline = () => useSettledSelector((state) => selectNetworkState(state) === NETWORK_STATES.OFFLINE);
