/** Prefix of the `localStorage` keys for the stored state. Each slice has its own key. */
export const STORED_STATE_PREFIX = "root/";

/** Key under which the signed-in guest is stored. */
export const STORED_USER_KEY = `${STORED_STATE_PREFIX}account/user`;

/** Deletes the stored state, but not the state in memory, which is stored again after its next change. */
export function purgeStoredState() {
  // Delete the user's key first. Other tabs get an event for each deleted key, but only the event for this key tells
  // them about the sign-out. Until it arrives, they might store the state again.
  localStorage.removeItem(STORED_USER_KEY);
  const keys = Object.keys(localStorage).filter((key) => key.startsWith(STORED_STATE_PREFIX));
  for (const key of keys) localStorage.removeItem(key);
}
