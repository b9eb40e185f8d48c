import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "#state/RootState";
import { selectIsSigningOut } from "#state/selectors/account";
import type { AccountUser } from "#state/types/account";
import { purgeStoredState, STORED_USER_KEY } from "./purgeStoredState";
import { createSliceWriter } from "./storedState";
import { hideVisitedPages } from "./visitedPages";

type StoredUser = Partial<AccountUser>;

const parseUser = (entry: string | null): StoredUser => JSON.parse(entry ?? "null") ?? {};

const getSignedInGuestId = ({ token, details, principal }: StoredUser) => !!token && (details?.userName ?? principal);

/** Returns the token of the guest whom another tab has just signed out, else "". */
function getSignedOutToken({ oldValue, newValue }: StorageEvent) {
  if (getSignedInGuestId(parseUser(newValue))) return "";
  return parseUser(oldValue).token ?? "";
}

/**
 * Whether another tab has signed this tab's guest out or another guest in. Without a sign-out, `signedOutToken` is "":
 * `undefined` would equal the missing token of a tab without a guest.
 */
function hasGuestChanged(state: RootState, storedUser: StoredUser, signedOutToken: string) {
  const { user } = state.account;
  // While this tab signs the guest out, only a new sign-in in another tab counts.
  if (selectIsSigningOut(state)) return !!storedUser.token && storedUser.token !== user.token;
  return getSignedInGuestId(storedUser) !== getSignedInGuestId(user) || signedOutToken === user.token;
}

const runWhenIdle = (task: () => void) =>
  "requestIdleCallback" in window ? requestIdleCallback(task, { timeout: 1000 }) : setTimeout(task, 1000);

/**
 * Stores changes of the state when the device is idle, or at once with `write`. If another tab has signed the guest out
 * or another guest in, reloads the page, which then starts with the stored state.
 */
export function createStatePersistor(store: Store<RootState>) {
  const writer = createSliceWriter(store.getState());
  /** The stored user when this tab last read or wrote it. Null if there was none, or after a purge by this tab. */
  let lastUserEntry = localStorage.getItem(STORED_USER_KEY);
  /** The guest who was last signed in in this tab. Stays the same after the sign-out. */
  let lastGuestId = getSignedInGuestId(parseUser(lastUserEntry));
  let isWriteScheduled = false;
  /** Until the page has reloaded, this tab must not write or purge anything: the stored state is the other tab's. */
  let isReloading = false;

  const purge = () => {
    if (isReloading) return;
    purgeStoredState();
    lastUserEntry = null;
  };

  const reloadIfGuestChanged = (signedOutToken = "") => {
    const state = store.getState();
    const userEntry = localStorage.getItem(STORED_USER_KEY);
    const storedUser = parseUser(userEntry);
    if (isReloading || !hasGuestChanged(state, storedUser, signedOutToken)) return;
    // After a sign-out, a tab may have stored the old guest's state again. A new sign-in has another token, and stays.
    if (userEntry === null || storedUser.token === signedOutToken) purge();
    isReloading = true;
    if (getSignedInGuestId(state.account.user)) hideVisitedPages();
    // Reloading "/logout" would sign out the guest who has signed in in another tab.
    if (location.pathname.startsWith("/logout")) location.replace("/landing");
    else location.reload();
  };

  const writeChanges = () => {
    isWriteScheduled = false;
    const state = store.getState();
    const guestId = getSignedInGuestId(state.account.user);
    if (guestId) lastGuestId = guestId;

    if (selectIsSigningOut(state)) {
      reloadIfGuestChanged();
      // Don't wait for the server's response: on a slow connection, the guest may close the app before it arrives.
      purge();
      return;
    }

    // The `storage` event about a sign-in or sign-out in another tab may still be on its way. Check now, or this tab
    // would overwrite the other tab's state. After a sign-in or sign-out of its own, this tab's state is the newer one.
    const hasStoredUserChanged = localStorage.getItem(STORED_USER_KEY) !== lastUserEntry;
    const hasGuestChangedHere = getSignedInGuestId(parseUser(lastUserEntry)) !== guestId;
    if (hasStoredUserChanged && !hasGuestChangedHere) reloadIfGuestChanged();
    if (isReloading) return;
    writer.write(state);
    lastUserEntry = localStorage.getItem(STORED_USER_KEY);
  };

  const write = () => {
    writer.retryUnsaved();
    writeChanges();
  };

  /** Purges the stored state at the end of a sign-out, unless another guest has meanwhile signed in in another tab. */
  const purgeAfterSignOut = () => {
    const storedGuestId = getSignedInGuestId(parseUser(localStorage.getItem(STORED_USER_KEY)));
    if (storedGuestId && storedGuestId !== lastGuestId) reloadIfGuestChanged();
    else purge();
  };

  store.subscribe(() => {
    if (!isWriteScheduled) runWhenIdle(writeChanges);
    isWriteScheduled = true;
  });
  addEventListener("pagehide", write);
  addEventListener("storage", (event) => {
    if (event.key === STORED_USER_KEY) reloadIfGuestChanged(getSignedOutToken(event));
  });
  // The browser may restore a page from its cache as it was. Such a page has missed the `storage` events.
  addEventListener("pageshow", ({ persisted }) => persisted && reloadIfGuestChanged());

  return { write, purge: purgeAfterSignOut };
}

export type StatePersistor = ReturnType<typeof createStatePersistor>;
