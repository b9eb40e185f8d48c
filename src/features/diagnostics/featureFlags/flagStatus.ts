const FLAG_STATUS = { enabled: "ENABLED", disabled: "DISABLED", missing: "MISSING" };

/** Returns the label for a flag's status, e.g. "ENABLED". `labels` can replace the default labels. */
export function getFlagStatus(
  flags: Readonly<Record<string, boolean | undefined>> | undefined,
  key: string,
  labels?: Partial<typeof FLAG_STATUS>,
) {
  const { enabled, disabled, missing } = { ...FLAG_STATUS, ...labels };
  if (!flags || !(key in flags)) return missing;
  return flags[key] ? enabled : disabled;
}
