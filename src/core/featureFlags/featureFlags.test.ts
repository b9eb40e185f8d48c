import { expect, test } from "vitest";
import { evaluateFeatureCondition, type FeatureConditions } from "./evaluateFeatureCondition";
import { evaluateFeatureFlags } from "./evaluateFeatureFlags";
import type { FeatureFlagEntry } from "./featureFlagTypes";

const context = { fleetID: "QMR", shipCode: "QP", roles: ["GUEST"] };
test.each<[string, Partial<FeatureFlagEntry>, boolean, object?]>([
  ["an active flag that is off for the brand", { active: true, off: { brand: "QMR" } }, false],
  ["a flag that is on and off", { on: { brand: "QMR" }, off: { brand: ["VRX", "QMR"] } }, false],
  ["a flag that is on for the ship", { on: { ship: ["QP"] } }, true],
  ["the same without a ship", { on: { ship: ["QP"] } }, false, { shipCode: null }],
  ["a rule of which one criterion fails", { on: { brand: "QMR", role: ["CREW"] } }, false],
  ["rules of which one matches", { on: [{ role: "CREW" }, { role: "GUEST" }] }, true],
  ["a rule without criteria", { on: {} }, true],
  ["no rules", { active: true, on: [] }, true],
  ["an empty criterion", { on: { ship: [] } }, false],
  ["a criterion nobody knows", { on: { deck: "5" } as object }, false],
])("%s", (_, entry, expected, here) => {
  const featureFlags = [{ key: "A", name: "", description: "", active: false, ...entry }];
  expect(evaluateFeatureFlags({ featureFlags, ...context, ...here })).toEqual({ A: expected });
});

test.each<[string, FeatureConditions, boolean, boolean]>([
  ["no condition", {}, true, false],
  ["only checks that aren't there", { on: { weather: "fine" }, off: { weather: "fine" } }, true, false],
  ["one of two checks", { on: { flag: "A", place: "home" } }, true, false],
  ["every check", { on: { condition: "every", flag: ["A", ["B"]], place: "ship" } }, false, false],
  ["an empty list", { on: { condition: "every", flag: [] } }, false, false],
  ["a check that turns it off", { off: { place: "home" } }, true, true],
])("a menu entry with %s", (_, entry, on, off) => {
  const evaluate = evaluateFeatureCondition({
    flag: (key: string) => key === "B",
    place: (place: string) => place === "home",
  });
  const accepts = (key: "on" | "off") => evaluate(key)(entry);
  expect([accepts("on"), accepts("off")]).toEqual([on, off]);
});
