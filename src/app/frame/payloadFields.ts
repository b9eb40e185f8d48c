export type Payload = Record<string, unknown>;

/** Plugins send flags as booleans or as texts. */
export function asFlag(value: unknown) {
  const text = String(value).toLowerCase();
  return text === "true" || (text === "false" ? false : undefined);
}

const valueAt = (payload: unknown, path: string) =>
  path.split(".").reduce((value: unknown, name) => (value as Payload | null | undefined)?.[name], payload);

/** What each plugin, and each version of it, calls by another name: the first that is there. */
export const firstOf = (payload: Payload, ...paths: string[]) =>
  paths.map((path) => valueAt(payload, path)).find((value) => value !== undefined && value !== null);

export const firstFlagOf = (payload: Payload, ...paths: string[]) =>
  paths.map((path) => asFlag(valueAt(payload, path))).find((flag) => flag !== undefined);
