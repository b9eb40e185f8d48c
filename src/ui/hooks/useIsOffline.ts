import { selectIsOffline } from "#state/selectors/app";
import { useSettledSelector } from "./useSettledSelector";

/** For who asks again when the connection is back. */
export const useIsOffline = () => useSettledSelector(selectIsOffline);
