import { FLEET_CODE, type FleetCode } from "#core/settings";

/**
 * The built brand's value. A brand without an entry has no value: its styles then write no declaration,
 * and the lower rule shows through.
 */
export function byBrand<const T>(values: Record<FleetCode, T>): T;
export function byBrand<const T>(values: Partial<Record<FleetCode, T>>): T | undefined;
export function byBrand<T>(values: Partial<Record<FleetCode, T>>) {
  return values[FLEET_CODE];
}
