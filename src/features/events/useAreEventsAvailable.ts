import { FEATURE_STATES } from "#core/states";
import { useFeatureState } from "#ui/hooks/useFeatureState";

/** Whether the guest can see the ship's events. If not, pages show content from the content service instead. */
export function useAreEventsAvailable() {
  const featureState = useFeatureState();
  return featureState !== FEATURE_STATES.AUTHENTICATED && featureState !== FEATURE_STATES.UNAUTHENTICATED;
}
