export type PluginPayload = Record<string, unknown>;

/** Parses a flag, which plugins send as a boolean or a string. Returns undefined for other values. */
export function parseFlag(value: unknown) {
  const text = String(value).toLowerCase();
  return text === "true" || (text === "false" ? false : undefined);
}

const getValueAtPath = (payload: unknown, path: string) =>
  path.split(".").reduce((value: unknown, name) => (value as PluginPayload | null | undefined)?.[name], payload);

/**
 * Returns the first value that exists at one of these paths. Plugins, and even versions of the same plugin, use
 * different names for the same field.
 */
export const findFirstValue = (payload: PluginPayload, ...paths: string[]) =>
  paths.map((path) => getValueAtPath(payload, path)).find((value) => value !== undefined && value !== null);

export const findFirstFlag = (payload: PluginPayload, ...paths: string[]) =>
  paths.map((path) => parseFlag(getValueAtPath(payload, path))).find((flag) => flag !== undefined);
