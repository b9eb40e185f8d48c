import { useSelector } from "react-redux";
import { selectFeatureFlags, selectIsOffline } from "#state/selectors/app";

/** Whether the sign-in may go by the passwordless service just now. */
export function useIsPasskeyAvailable() {
  const { OWNID } = useSelector(selectFeatureFlags);
  const isOffline = useSelector(selectIsOffline);
  return !!OWNID && !isOffline;
}
