import { useSelector } from "react-redux";
import { selectFeatureFlags, selectIsOffline } from "#state/selectors/app";

/** Whether guests can currently sign in with a passkey. */
export function useIsPasskeyAvailable() {
  const { OWNID } = useSelector(selectFeatureFlags);
  const isOffline = useSelector(selectIsOffline);
  return !!OWNID && !isOffline;
}
