import { logApp } from "./loggers";

/** Stores JSON values in `localStorage`. */
export const LocalStore = {
  delete(key: string) {
    localStorage.removeItem(key);
  },

  /** Removes the key if the value is null or undefined. If the storage is full, the old value stays. */
  write(key: string, value: unknown) {
    try {
      if (value === undefined || value === null) localStorage.removeItem(key);
      else localStorage.setItem(key, JSON.stringify(value));
    } catch (error) {
      logApp(`Storing "${key}" failed`, error);
    }
  },

  /** Returns null if the key is missing, or an empty object if its value can't be parsed. */
  read(key: string): unknown {
    try {
      return JSON.parse(localStorage.getItem(key) ?? "null");
    } catch (error) {
      logApp(`Reading and parsing the stored "${key}" failed`, error);
      return {};
    }
  },
};
