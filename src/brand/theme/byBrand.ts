import { FLEET_CODE, type FleetCode } from "#core/settings";

/**
 * Returns the value for the current brand. Without a value, the style doesn't contain the declaration, so the browser
 * uses the next rule that has one.
 */
export function byBrand<const T>(values: Record<FleetCode, T>): T;
export function byBrand<const T>(values: Partial<Record<FleetCode, T>>): T | undefined;
export function byBrand<T>(values: Partial<Record<FleetCode, T>>) {
  return values[FLEET_CODE];
}
