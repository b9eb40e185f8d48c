/** Reference to a file in the content service: an object with the file's key, or the key itself. */
export type FileRef = string | { ref?: string };

/** Returns the file that `record[key]` refers to. */
export function resolveFileRef<Data extends object, File>(
  record: Data | null | undefined,
  key: keyof Data,
  files: Record<string, File> | undefined,
) {
  const reference = record?.[key] as FileRef | undefined;
  return files?.[(typeof reference === "string" ? reference : reference?.ref) ?? ""];
}
