import type { FeatureFlags } from "./featureFlagKeys";
import type { FeatureFlagEntry, FeatureRule } from "./featureFlagTypes";

/** For whom the flags are evaluated. */
interface FlagContext {
  fleetID?: string;
  shipCode?: string | null;
  roles?: readonly string[];
}

const toArray = <Value>(value: Value | readonly Value[]) => [value].flat() as Value[];

/** Whether one of the rules matches; in it every criterion must. A criterion that isn't known never does. */
function featureRuleMatches(
  rules: FeatureRule | readonly FeatureRule[],
  { fleetID, shipCode, roles = [] }: FlagContext,
) {
  const actualValues: Record<string, readonly unknown[]> = { brand: [fleetID], ship: [shipCode], role: roles };
  return toArray(rules).some((rule) =>
    Object.entries(rule).every(([criterion, values]) =>
      toArray<string>(values).some((value) => !!value && actualValues[criterion]?.includes(value)),
    ),
  );
}

/** A matching `off` beats a matching `on`, which beats `active`. */
export function evaluateFeatureFlags({
  featureFlags,
  ...context
}: FlagContext & { featureFlags: readonly FeatureFlagEntry[] }): FeatureFlags {
  const isActive = ({ active, on, off }: FeatureFlagEntry) => {
    if (off && featureRuleMatches(off, context)) return false;
    return (!!on && featureRuleMatches(on, context)) || active;
  };
  return Object.fromEntries(featureFlags.map((entry) => [entry.key, isActive(entry)]));
}
