type ObjectOrArray = Record<string, unknown> | unknown[];

/**
 * Matches nested names such as `guests[0].checked`. Any other name, such as "Soda (0.5 l)", is a single key, including
 * its dots and brackets.
 */
const NESTED_NAME_PATTERN = /^[A-Za-z_]\w*(\[\d+\]|\.[A-Za-z_]\w*)+$/;

const parseFieldName = (name: string) =>
  NESTED_NAME_PATTERN.test(name) ? name.split(/[.[\]]+/).filter(Boolean) : [name];

const isObjectOrArray = (value: unknown): value is ObjectOrArray => typeof value === "object" && value !== null;
const getEntry = (value: unknown, key: string) =>
  isObjectOrArray(value) ? (value as Record<string, unknown>)[key] : undefined;
const isEmptyValue = (value: unknown) => value === "" || value === undefined;

/** Returns a field's value. Also returns a field's error if `values` contains errors by field. */
export function getValueAt(values: unknown, name: string): unknown {
  return parseFieldName(name).reduce(getEntry, values);
}

/**
 * Returns a copy of the values with the field's new value. An empty string or undefined removes the field. If that
 * leaves its parent object empty, the parent is removed, too.
 */
export function setValueAt<Values extends object>(values: Values, name: string, value: unknown): Values {
  const setNestedValue = (current: unknown, [key, ...rest]: string[]): unknown => {
    if (key === undefined) return value;
    const isIndex = /^\d+$/.test(key);
    const copy =
      Array.isArray(current) || (isIndex && !current)
        ? [...((current as unknown[]) ?? [])]
        : { ...(current as object) };
    const next = setNestedValue(getEntry(copy, key), rest);
    const shouldRemove =
      isEmptyValue(next) || (rest.length > 0 && !Array.isArray(next) && Object.keys(next as object).length === 0);
    if (shouldRemove && !Array.isArray(copy)) delete (copy as Record<string, unknown>)[key];
    else (copy as Record<string, unknown>)[key] = shouldRemove ? undefined : next;
    return copy;
  };
  return setNestedValue(values, parseFieldName(name)) as Values;
}

/** Whether two values look the same to a guest. A missing value equals an empty string. */
export function isSameValue(one: unknown, other: unknown): boolean {
  if (one === other || (isEmptyValue(one) && isEmptyValue(other))) return true;
  if (!isObjectOrArray(one) || !isObjectOrArray(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((key) =>
    isSameValue(getEntry(one, key), getEntry(other, key)),
  );
}
