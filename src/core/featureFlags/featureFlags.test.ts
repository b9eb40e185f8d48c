import { expect, test } from "vitest";
import { evaluateFeatureCondition, type FeatureConditions } from "./evaluateFeatureCondition";
import { evaluateFeatureFlags } from "./evaluateFeatureFlags";
import type { FeatureFlagEntry } from "./featureFlagTypes";

const context = { fleetID: "QMR", shipCode: "QP", roles: ["GUEST"] };
test.each<[string, Partial<FeatureFlagEntry>, boolean, object?]>([
  ["turns off an active flag if its `off` rule matches the brand", { active: true, off: { brand: "QMR" } }, false],
  [
    "turns off a flag if both its `on` and its `off` rule match",
    { on: { brand: "QMR" }, off: { brand: ["VRX", "QMR"] } },
    false,
  ],
  ["turns on a flag if its `on` rule matches the ship", { on: { ship: ["QP"] } }, true],
  ["ignores a rule for a ship if the ship is unknown", { on: { ship: ["QP"] } }, false, { shipCode: null }],
  ["ignores a rule if one of its criteria doesn't match", { on: { brand: "QMR", role: ["CREW"] } }, false],
  ["turns on a flag if one of several rules matches", { on: [{ role: "CREW" }, { role: "GUEST" }] }, true],
  ["turns on a flag if its `on` rule has no criteria", { on: {} }, true],
  ["keeps an active flag on if it has no rules", { active: true, on: [] }, true],
  ["ignores a rule if a criterion has no values", { on: { ship: [] } }, false],
  ["ignores a rule with an unknown criterion", { on: { deck: "5" } as object }, false],
])("%s", (_, entry, expected, here) => {
  const featureFlags = [{ key: "A", name: "", description: "", active: false, ...entry }];
  expect(evaluateFeatureFlags({ featureFlags, ...context, ...here })).toEqual({ A: expected });
});

test.each<[string, FeatureConditions, boolean, boolean]>([
  ["no conditions", {}, true, false],
  ["only unknown checks", { on: { weather: "fine" }, off: { weather: "fine" } }, true, false],
  ["one of two checks passing", { on: { flag: "A", place: "home" } }, true, false],
  [
    "one failing check if every check must pass",
    { on: { condition: "every", flag: ["A", ["B"]], place: "ship" } },
    false,
    false,
  ],
  ["an empty list of accepted values", { on: { condition: "every", flag: [] } }, false, false],
  ["a matching `off` condition", { off: { place: "home" } }, true, true],
])("evaluates a menu item's conditions: %s", (_, entry, on, off) => {
  const evaluate = evaluateFeatureCondition({
    flag: (key: string) => key === "B",
    place: (place: string) => place === "home",
  });
  const accepts = (key: "on" | "off") => evaluate(key)(entry);
  expect([accepts("on"), accepts("off")]).toEqual([on, off]);
});
