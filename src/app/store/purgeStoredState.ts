/** Every slice of the state is stored under a key of its own behind this. */
export const STORED_STATE_PREFIX = "root/";

/** Who is signed in. */
export const STORED_USER_KEY = `${STORED_STATE_PREFIX}account/user`;

/** Deletes the stored copy of the state. The app goes on with the state in memory, and stores it at its next change. */
export function purgeStoredState() {
  // First of all: other tabs see one key go after the other, and must not write everything back before they know why.
  localStorage.removeItem(STORED_USER_KEY);
  const keys = Object.keys(localStorage).filter((key) => key.startsWith(STORED_STATE_PREFIX));
  for (const key of keys) localStorage.removeItem(key);
}
