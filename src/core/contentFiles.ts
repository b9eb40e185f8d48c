/** A file as the content service's records name it; some give its key alone. */
export type FileRef = string | { ref?: string };

/** The file that the record's field `key` names. */
export function resolveFileRef<Data extends object, File>(
  record: Data | null | undefined,
  key: keyof Data,
  files: Record<string, File> | undefined,
) {
  const reference = record?.[key] as FileRef | undefined;
  return files?.[(typeof reference === "string" ? reference : reference?.ref) ?? ""];
}
