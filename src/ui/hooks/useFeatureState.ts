import { selectUserFeatureState } from "#state/selectors/featureState";
import { useSelectorWhenNetworkKnown } from "./useSelectorWhenNetworkKnown";

/**
 * Returns the guest's feature state, e.g. `ON_SHIP_AUTH`. Keeps the last value while the app checks the network, so
 * that parts of the screen don't briefly disappear.
 */
export const useFeatureState = () => useSelectorWhenNetworkKnown(selectUserFeatureState);
