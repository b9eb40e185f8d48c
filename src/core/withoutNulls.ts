import { isPlainRecord } from "./isPlainRecord";

/** Servers have null where nothing was entered. Without those fields the pages needn't know of it. */
export function withoutNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls) as Value;
  if (!isPlainRecord(value)) return value;
  const filled = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(filled.map(([name, field]) => [name, withoutNulls(field)])) as Value;
}
