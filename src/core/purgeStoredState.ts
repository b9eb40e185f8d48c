/** Every slice of the state is stored under a key of its own behind this. */
export const STORED_STATE_PREFIX = "root/";

/** Deletes the stored copy of the state. The app goes on with the state in memory, and stores it at its next change. */
export function purgeStoredState() {
  const keys = Object.keys(localStorage).filter((key) => key.startsWith(STORED_STATE_PREFIX));
  for (const key of keys) localStorage.removeItem(key);
}
