/** Values written since the page was loaded. They replace the browser's storage where that is blocked. */
const writtenValues = new Map<string, string>();

/** Strings that last as long as the browser tab, also across reloads. Each tab has its own. */
export const SessionStore = {
  /** Returns null if the key was never written. */
  read(key: string): string | null {
    const value = writtenValues.get(key);
    if (value !== undefined) return value;
    try {
      return sessionStorage.getItem(key);
    } catch {
      return null;
    }
  },

  write(key: string, value: string) {
    writtenValues.set(key, value);
    try {
      sessionStorage.setItem(key, value);
    } catch {
      // Without the storage, the value is lost at the next reload.
    }
  },
};
