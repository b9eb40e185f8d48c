import type { FeatureFlags } from "./featureFlagKeys";
import type { FeatureFlagEntry, FeatureRule } from "./featureFlagTypes";

/** Current brand, ship and guest roles, which determine the flags. */
interface FlagContext {
  fleetID?: string;
  shipCode?: string | null;
  roles?: readonly string[];
}

const toArray = <Value>(value: Value | readonly Value[]) => [value].flat() as Value[];

/** Whether any of the rules matches. All criteria of a rule must match. Unknown criteria never match. */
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

/** Evaluates the flags. A matching `off` rule overrides a matching `on` rule, which overrides `active`. */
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
