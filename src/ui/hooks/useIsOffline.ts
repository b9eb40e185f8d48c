import { selectIsOffline } from "#state/selectors/app";
import { useSelectorWhenNetworkKnown } from "./useSelectorWhenNetworkKnown";

/** For who asks again when the connection is back. */
export const useIsOffline = () => useSelectorWhenNetworkKnown(selectIsOffline);
