import { isPlainRecord } from "./isPlainRecord";

/** Servers have null where nothing was entered. Without those fields the pages needn't know of it. */
export function removeNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(removeNulls) as Value;
  if (!isPlainRecord(value)) return value;
  const nonNullEntries = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(nonNullEntries.map(([name, field]) => [name, removeNulls(field)])) as Value;
}
