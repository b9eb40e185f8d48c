function formatBytes(bytes: number) {
  if (bytes < 1024) return `${bytes} B`;
  const kilobytes = bytes / 1024;
  return kilobytes < 1024 ? `${kilobytes.toFixed(1)} KB` : `${(kilobytes / 1024).toFixed(1)} MB`;
}

/** Returns the size of each entry in `localStorage`, e.g. "1.5 KB". The total comes first. */
export function storageUsage(): Record<string, string> {
  const keys = Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? "");
  const sizes = keys.map((key) => [key, 2 * (localStorage.getItem(key)?.length ?? 0)] as const);
  const total = sizes.reduce((sum, [, size]) => sum + size, 0);
  return Object.fromEntries([["total", total] as const, ...sizes].map(([key, size]) => [key, formatBytes(size)]));
}
