/** Values written since the page was loaded. Used instead of session storage if the browser blocks it. */
const writtenValues = new Map<string, string>();

/** Stores strings until the browser tab is closed, even across reloads. Each tab has its own strings. */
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
      // If session storage is blocked, the value is lost on the next reload.
    }
  },
};
