import { FLEET_CODE, type FleetCode } from "#core/settings";

/**
 * Returns the value for the current brand. If the brand has no value, the CSS declaration is left out, and the browser
 * uses the value from another rule.
 */
export function byBrand<const T>(values: Record<FleetCode, T>): T;
export function byBrand<const T>(values: Partial<Record<FleetCode, T>>): T | undefined;
export function byBrand<T>(values: Partial<Record<FleetCode, T>>) {
  return values[FLEET_CODE];
}
