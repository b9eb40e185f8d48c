import { isPlainRecord } from "#core/isPlainRecord";

type AmenityFormValues = Record<string, unknown>;

/**
 * Restores field names that contain dots. The fields are named after amenities, and the form stores "Dr.Pepper" as
 * `{ Dr: { Pepper: true } }`.
 */
const flattenEntries = (values: AmenityFormValues): [string, unknown][] =>
  Object.entries(values).flatMap(([name, value]) =>
    isPlainRecord(value)
      ? flattenEntries(value).map(([rest, inner]): [string, unknown] => [`${name}.${rest}`, inner])
      : [[name, value]],
  );

/** Returns the selected amenities with their quantities, in the order in which the guest first selected them. */
export function getSelectedAmenities(values: AmenityFormValues = {}): { name: string; quantity: number }[] {
  const entries = flattenEntries(values);
  const valuesByField = new Map(entries);
  return entries
    .filter(([, value]) => value === true)
    .map(([name]) => ({ name, quantity: Number(valuesByField.get(getQuantityFieldName(name))) || 1 }));
}

export const getQuantityFieldName = (amenity: string) => `${amenity}quantity`;

/**
 * Returns the values without amenities that are no longer offered. A form keeps its values until the guest sends it,
 * and the guest couldn't see or deselect these amenities.
 */
export const keepOfferedAmenities = (values?: AmenityFormValues, offered: readonly { name: string }[] = []) =>
  Object.fromEntries(
    getSelectedAmenities(values)
      .filter((selected) => offered.some(({ name }) => name === selected.name))
      .flatMap(({ name, quantity }): [string, unknown][] => [
        [name, true],
        [getQuantityFieldName(name), quantity],
      ]),
  );
