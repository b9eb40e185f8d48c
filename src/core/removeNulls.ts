import { isPlainRecord } from "./isPlainRecord";

/**
 * Removes all null values. Servers send null for fields that were left empty, so pages only need to handle missing
 * fields.
 */
export function removeNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(removeNulls) as Value;
  if (!isPlainRecord(value)) return value;
  const nonNullEntries = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(nonNullEntries.map(([name, field]) => [name, removeNulls(field)])) as Value;
}
