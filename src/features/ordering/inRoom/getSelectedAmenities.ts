import { isPlainRecord } from "#core/isPlainRecord";

type AmenityFormValues = Record<string, unknown>;

/** The fields are named after the amenities, and the form keeps one such as "Dr.Pepper" as a record in a record. */
const flattenEntries = (values: AmenityFormValues): [string, unknown][] =>
  Object.entries(values).flatMap(([name, value]) =>
    isPlainRecord(value)
      ? flattenEntries(value).map(([rest, inner]): [string, unknown] => [`${name}.${rest}`, inner])
      : [[name, value]],
  );

/** What is ticked in a list of amenities, in the order in which the guest came upon it. */
export function getSelectedAmenities(values: AmenityFormValues = {}): { name: string; quantity: number }[] {
  const entries = flattenEntries(values);
  const valuesByField = new Map(entries);
  return entries
    .filter(([, value]) => value === true)
    .map(([name]) => ({ name, quantity: Number(valuesByField.get(getQuantityFieldName(name))) || 1 }));
}

export const getQuantityFieldName = (amenity: string) => `${amenity}quantity`;
