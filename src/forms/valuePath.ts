type Container = Record<string, unknown> | unknown[];

/** Names such as `guests[0].checked`. Others, such as "Soda (0.5 l)", are one key, dots and brackets included. */
const nestedName = /^[A-Za-z_]\w*(\[\d+\]|\.[A-Za-z_]\w*)+$/;

const keysOf = (name: string) => (nestedName.test(name) ? name.split(/[.[\]]+/).filter(Boolean) : [name]);

const isContainer = (value: unknown): value is Container => typeof value === "object" && value !== null;
const entryOf = (value: unknown, key: string) =>
  isContainer(value) ? (value as Record<string, unknown>)[key] : undefined;
const isEmpty = (value: unknown) => value === "" || value === undefined;

/** The value of a field, or what an error record says of it. */
export function valueAt(values: unknown, name: string): unknown {
  return keysOf(name).reduce(entryOf, values);
}

/** A copy in which the field has the value. An empty text or nothing removes it, and a record that this empties. */
export function withValueAt<Values extends object>(values: Values, name: string, value: unknown): Values {
  const put = (current: unknown, [key, ...rest]: string[]): unknown => {
    if (key === undefined) return value;
    const isIndex = /^\d+$/.test(key);
    const copy =
      Array.isArray(current) || (isIndex && !current)
        ? [...((current as unknown[]) ?? [])]
        : { ...(current as object) };
    const next = put(entryOf(copy, key), rest);
    const isGone =
      isEmpty(next) || (rest.length > 0 && !Array.isArray(next) && Object.keys(next as object).length === 0);
    if (isGone && !Array.isArray(copy)) delete (copy as Record<string, unknown>)[key];
    else (copy as Record<string, unknown>)[key] = isGone ? undefined : next;
    return copy;
  };
  return put(values, keysOf(name)) as Values;
}

/** Whether two values say the same to a guest: a missing one equals an empty text. */
export function isSameValue(one: unknown, other: unknown): boolean {
  if (one === other || (isEmpty(one) && isEmpty(other))) return true;
  if (!isContainer(one) || !isContainer(other) || Array.isArray(one) !== Array.isArray(other)) return false;
  return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((key) =>
    isSameValue(entryOf(one, key), entryOf(other, key)),
  );
}
