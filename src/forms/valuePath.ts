type ObjectOrArray = Record<string, unknown> | unknown[];

/** Names such as `guests[0].checked`. Others, such as "Soda (0.5 l)", are one key, dots and brackets included. */
const NESTED_NAME_PATTERN = /^[A-Za-z_]\w*(\[\d+\]|\.[A-Za-z_]\w*)+$/;

const parseFieldName = (name: string) =>
  NESTED_NAME_PATTERN.test(name) ? name.split(/[.[\]]+/).filter(Boolean) : [name];

const isObjectOrArray = (value: unknown): value is ObjectOrArray => typeof value === "object" && value !== null;
const getEntry = (value: unknown, key: string) =>
  isObjectOrArray(value) ? (value as Record<string, unknown>)[key] : undefined;
const isEmptyValue = (value: unknown) => value === "" || value === undefined;

/** The value of a field, or what an error record says of it. */
export function getValueAt(values: unknown, name: string): unknown {
  return parseFieldName(name).reduce(getEntry, values);
}

/** A copy in which the field has the value. An empty text or nothing removes it, and a record that this empties. */
export function setValueAt<Values extends object>(values: Values, name: string, value: unknown): Values {
  const setNestedValue = (current: unknown, [key, ...rest]: string[]): unknown => {
    if (key === undefined) return value;
    const isIndex = /^\d+$/.test(key);
    const copy =
      Array.isArray(current) || (isIndex && !current)
        ? [...((current as unknown[]) ?? [])]
        : { ...(current as object) };
    const next = setNestedValue(getEntry(copy, key), rest);
    const isGone =
      isEmptyValue(next) || (rest.length > 0 && !Array.isArray(next) && Object.keys(next as object).length === 0);
    if (isGone && !Array.isArray(copy)) delete (copy as Record<string, unknown>)[key];
    else (copy as Record<string, unknown>)[key] = isGone ? undefined : next;
    return copy;
  };
  return setNestedValue(values, parseFieldName(name)) as Values;
}

/** Whether two values say the same to a guest: a missing one equals an empty text. */
export function isSameValue(one: unknown, other: unknown): boolean {
  if (one === other || (isEmptyValue(one) && isEmptyValue(other))) return true;
  if (!isObjectOrArray(one) || !isObjectOrArray(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((key) =>
    isSameValue(getEntry(one, key), getEntry(other, key)),
  );
}
