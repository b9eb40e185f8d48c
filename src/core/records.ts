import { isPlainRecord } from "./isPlainRecord";

/** Moves the fields of nested objects to the top level. If two fields have the same name, the later one wins. */
export const flattenObject = (record: Record<string, unknown>): Record<string, unknown> =>
  Object.assign(
    {},
    ...Object.entries(record).map(([key, value]) => (isPlainRecord(value) ? flattenObject(value) : { [key]: value })),
  );

export const flattenDeep = <Value>(value: unknown) => [value].flat(Number.POSITIVE_INFINITY) as Value[];

const listIncludes = <Value>(list: readonly Value[] | null | undefined, value: Value) => !!list?.includes(value);

export const isCurrentPath = (paths: readonly string[] | null | undefined, { pathname }: { pathname: string }) =>
  listIncludes(paths, pathname);

/** Returns a copy of an object that contains only the given fields. */
export const pick = <Source extends object, Key extends keyof Source>(source: Source, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, source[key]])) as Pick<Source, Key>;
