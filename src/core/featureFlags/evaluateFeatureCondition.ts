/** Conditions of a menu item: names of checks with their accepted values, e.g. `{ featureFlag: ["CHAT"] }`. */
type FeatureCondition = { condition?: "some" | "every" } & { [check: string]: unknown };
export interface FeatureConditions {
  on?: FeatureCondition;
  off?: FeatureCondition;
}

/**
 * Collects the results of checks and combines them. `condition` specifies whether every check must pass, or only one.
 */
class FeatureConditionAccumulator {
  private readonly checks: boolean[] = [];

  constructor(
    private readonly condition: string | undefined,
    private readonly initial: boolean,
  ) {}

  /** Adds a check, which passes if `predicate` accepts any of the values. Without a predicate, the check is ignored. */
  addCheck(values: unknown, predicate?: (value: never) => boolean) {
    if (predicate) this.checks.push([values].flat(Number.POSITIVE_INFINITY).some((value) => predicate(value as never)));
    return this;
  }

  compute() {
    if (!this.checks.length) return this.initial;
    return this.condition === "every" ? this.checks.every(Boolean) : this.checks.some(Boolean);
  }
}

/**
 * Evaluates the `on` or `off` conditions of a menu item. Without conditions, the result is true for `on` and false for
 * `off`.
 */
export const evaluateFeatureCondition =
  (predicates: Record<string, (value: never) => boolean>) =>
  (key: "on" | "off" = "on") =>
  (entry: FeatureConditions) => {
    const { condition, ...checks } = entry[key] ?? {};
    const accumulator = new FeatureConditionAccumulator(condition, key === "on");
    for (const [name, values] of Object.entries(checks)) accumulator.addCheck(values, predicates[name]);
    return accumulator.compute();
  };
