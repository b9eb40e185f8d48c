/** When an entry of a menu shows: the names of checks with the values they take. */
type FeatureCondition = { condition?: "some" | "every" } & { [check: string]: unknown };
export interface FeatureConditions {
  on?: FeatureCondition;
  off?: FeatureCondition;
}

/** Collects checks and says whether some or every one of them holds. */
class FeatureConditionAccumulator {
  private readonly checks: boolean[] = [];

  constructor(
    private readonly condition: string | undefined,
    private readonly initial: boolean,
  ) {}

  /** Holds when one of the values, nested lists included, passes. Without a predicate nothing is checked. */
  addCheck(values: unknown, predicate?: (value: never) => boolean) {
    if (predicate) this.checks.push([values].flat(Number.POSITIVE_INFINITY).some((value) => predicate(value as never)));
    return this;
  }

  compute() {
    if (!this.checks.length) return this.initial;
    return this.condition === "every" ? this.checks.every(Boolean) : this.checks.some(Boolean);
  }
}

/** Without checks an entry is on, and not off. */
export const evaluateFeatureCondition =
  (predicates: Record<string, (value: never) => boolean>) =>
  (key: "on" | "off" = "on") =>
  (entry: FeatureConditions) => {
    const { condition, ...checks } = entry[key] ?? {};
    const accumulator = new FeatureConditionAccumulator(condition, key === "on");
    for (const [name, values] of Object.entries(checks)) accumulator.addCheck(values, predicates[name]);
    return accumulator.compute();
  };
