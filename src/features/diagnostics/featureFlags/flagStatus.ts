const FLAG_STATUS = { enabled: "ENABLED", disabled: "DISABLED", missing: "MISSING" };

/** What to call the state of a flag; `labels` take the place of the usual words. */
export function getFlagStatus(
  flags: Readonly<Record<string, boolean | undefined>> | undefined,
  key: string,
  labels?: Partial<typeof FLAG_STATUS>,
) {
  const { enabled, disabled, missing } = { ...FLAG_STATUS, ...labels };
  if (!flags || !(key in flags)) return missing;
  return flags[key] ? enabled : disabled;
}
