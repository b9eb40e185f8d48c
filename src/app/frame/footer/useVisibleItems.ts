import { useMemo } from "react";
import { useSelector } from "react-redux";
import { deviceDetect } from "#core/deviceDetect";
import { environmentName } from "#core/environmentName";
import { evaluateFeatureCondition } from "#core/evaluateFeatureCondition";
import type { FeatureFlagKey } from "#core/featureFlagKeys";
import type { FeatureState } from "#core/states";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { FooterMenuItem } from "./menuItems";

/** The items whose rules hold for this guest, device and build. */
export function useVisibleItems(items: FooterMenuItem[]) {
  const flags = useSelector(selectFeatureFlags);
  const featureState = useSelector(selectUserFeatureState);
  return useMemo(() => {
    const evaluate = evaluateFeatureCondition({
      environment: (name: string) => name === environmentName(),
      featureFlag: (key: FeatureFlagKey) => !!flags[key],
      featureState: (state: FeatureState) => state === featureState,
      navigation: (kind: string) => kind === "MOBILE_ONLY" && deviceDetect().isMobile,
      processEnv: (value: boolean) => value === true,
    });
    return items.filter((item) => evaluate("on")(item) && !evaluate("off")(item));
  }, [items, flags, featureState]);
}
