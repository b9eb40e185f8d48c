import { useMemo } from "react";
import { useSelector } from "react-redux";
import { deviceDetect } from "#core/deviceDetect";
import { environmentName } from "#core/environmentName";
import { evaluateFeatureCondition } from "#core/featureFlags/evaluateFeatureCondition";
import type { FeatureFlagKey } from "#core/featureFlags/featureFlagKeys";
import type { FeatureState } from "#core/states";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { FooterMenuItem } from "./menuItems";

/** Returns the items whose conditions match this guest, device and build. */
export function useVisibleMenuItems(items: FooterMenuItem[]) {
  const flags = useSelector(selectFeatureFlags);
  const featureState = useSelector(selectUserFeatureState);
  return useMemo(() => {
    const evaluateRule = evaluateFeatureCondition({
      environment: (name: string) => name === environmentName(),
      featureFlag: (key: FeatureFlagKey) => !!flags[key],
      featureState: (state: FeatureState) => state === featureState,
      navigation: (kind: string) => kind === "MOBILE_ONLY" && deviceDetect().isMobile,
      processEnv: (value: boolean) => value === true,
    });
    return items.filter((item) => evaluateRule("on")(item) && !evaluateRule("off")(item));
  }, [items, flags, featureState]);
}
