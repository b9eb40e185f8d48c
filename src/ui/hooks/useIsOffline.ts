import { selectIsOffline } from "#state/selectors/app";
import { useSelectorWhenNetworkKnown } from "./useSelectorWhenNetworkKnown";

/** Whether the device is offline. Keeps its last value while the app checks the network. */
export const useIsOffline = () => useSelectorWhenNetworkKnown(selectIsOffline);
