/** Prefix of the stored state's keys in `localStorage`. Each slice has its own key. */
export const STORED_STATE_PREFIX = "root/";

/** Key under which the signed-in guest is stored. */
export const STORED_USER_KEY = `${STORED_STATE_PREFIX}account/user`;

/** Deletes the stored copy of the state. The state in memory stays, and is stored again at the next change. */
export function purgeStoredState() {
  // Delete this key first. Other tabs get an event for each deleted key, and only this one tells them about the
  // sign-out. Otherwise, they could store everything again.
  localStorage.removeItem(STORED_USER_KEY);
  const keys = Object.keys(localStorage).filter((key) => key.startsWith(STORED_STATE_PREFIX));
  for (const key of keys) localStorage.removeItem(key);
}
