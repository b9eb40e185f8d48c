import { logApp } from "./loggers";

/** JSON values in the web view's storage. */
export const LocalStore = {
  delete(key: string) {
    localStorage.removeItem(key);
  },

  /** An absent value removes the key. A full storage keeps what it has. */
  write(key: string, value: unknown) {
    try {
      if (value === undefined || value === null) localStorage.removeItem(key);
      else localStorage.setItem(key, JSON.stringify(value));
    } catch (error) {
      logApp(`Storing "${key}" failed`, error);
    }
  },

  /** Null without the key, an empty record when the text can't be read. */
  read(key: string): unknown {
    try {
      return JSON.parse(localStorage.getItem(key) ?? "null");
    } catch (error) {
      logApp(`Reading and parsing the stored "${key}" failed`, error);
      return {};
    }
  },
};
