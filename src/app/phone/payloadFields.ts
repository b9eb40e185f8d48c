export type PluginPayload = Record<string, unknown>;

/** Plugins send flags as booleans or as texts. */
export function parseFlag(value: unknown) {
  const text = String(value).toLowerCase();
  return text === "true" || (text === "false" ? false : undefined);
}

const getValueAtPath = (payload: unknown, path: string) =>
  path.split(".").reduce((value: unknown, name) => (value as PluginPayload | null | undefined)?.[name], payload);

/** What each plugin, and each version of it, calls by another name: the first that is there. */
export const findFirstValue = (payload: PluginPayload, ...paths: string[]) =>
  paths.map((path) => getValueAtPath(payload, path)).find((value) => value !== undefined && value !== null);

export const findFirstFlag = (payload: PluginPayload, ...paths: string[]) =>
  paths.map((path) => parseFlag(getValueAtPath(payload, path))).find((flag) => flag !== undefined);
