import { FLEET_CODE, type FleetCode } from "#core/settings";

/**
 * Returns the value for the current brand. If the brand has no value, returns undefined. In a style, this leaves out
 * the CSS declaration so that another rule can apply.
 */
export function byBrand<const T>(values: Record<FleetCode, T>): T;
export function byBrand<const T>(values: Partial<Record<FleetCode, T>>): T | undefined;
export function byBrand<T>(values: Partial<Record<FleetCode, T>>) {
  return values[FLEET_CODE];
}
