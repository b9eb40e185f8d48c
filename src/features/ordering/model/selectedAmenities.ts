import { isPlainRecord } from "#core/isPlainRecord";

type Values = Record<string, unknown>;

/** The fields are named after the amenities, and the form keeps one such as "Dr.Pepper" as a record in a record. */
const flatEntries = (values: Values): [string, unknown][] =>
  Object.entries(values).flatMap(([name, value]) =>
    isPlainRecord(value)
      ? flatEntries(value).map(([rest, inner]): [string, unknown] => [`${name}.${rest}`, inner])
      : [[name, value]],
  );

/** What is ticked in a list of amenities, in the order in which the guest came upon it. */
export function selectedAmenities(values: Values = {}): { name: string; quantity: number }[] {
  const entries = flatEntries(values);
  const quantities = new Map(entries);
  return entries
    .filter(([, value]) => value === true)
    .map(([name]) => ({ name, quantity: Number(quantities.get(quantityField(name))) || 1 }));
}

export const quantityField = (amenity: string) => `${amenity}quantity`;
