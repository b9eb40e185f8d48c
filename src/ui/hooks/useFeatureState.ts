import { selectUserFeatureState } from "#state/selectors/featureState";
import { useSelectorWhenNetworkKnown } from "./useSelectorWhenNetworkKnown";

/**
 * Returns the guest's feature state, e.g. `ON_SHIP_AUTH`. It keeps its last value while the app checks the network, so
 * that parts of the screen don't disappear for a moment.
 */
export const useFeatureState = () => useSelectorWhenNetworkKnown(selectUserFeatureState);
