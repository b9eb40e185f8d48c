import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "#state/RootState";
import { selectIsSigningOut } from "#state/selectors/account";
import type { AccountUser } from "#state/types/account";
import { purgeStoredState, STORED_USER_KEY } from "./purgeStoredState";
import { createSliceWriter } from "./storedState";
import { hideVisitedPages } from "./visitedPages";

type StoredUser = Partial<AccountUser>;

const parseUser = (entry: string | null): StoredUser => JSON.parse(entry ?? "null") ?? {};

/**
 * Returns the signed-in guest's user name, or their id on the ship if there is no user name. Returns false if nobody is
 * signed in.
 */
const getSignedInGuestId = ({ token, details, principal }: StoredUser) => !!token && (details?.userName ?? principal);

/** If another tab has just signed a guest out, returns that guest's token. */
const getSignedOutToken = ({ oldValue, newValue }: StorageEvent) =>
  getSignedInGuestId(parseUser(newValue)) ? undefined : parseUser(oldValue).token;

/** Whether this user is the guest whom another tab has just signed out. */
const wasSignedOutElsewhere = ({ token }: StoredUser, signedOutToken?: string) => !!token && token === signedOutToken;

/** Whether another tab has signed out this tab's guest or signed in another guest. */
function hasGuestChanged(state: RootState, storedUser: StoredUser, signedOutToken?: string) {
  const { user } = state.account;
  // While this tab is signing the guest out, only a new sign-in in another tab counts as a change.
  if (selectIsSigningOut(state)) return !!storedUser.token && storedUser.token !== user.token;
  return getSignedInGuestId(storedUser) !== getSignedInGuestId(user) || wasSignedOutElsewhere(user, signedOutToken);
}

const runWhenIdle = (task: () => void) =>
  "requestIdleCallback" in window ? requestIdleCallback(task, { timeout: 1000 }) : setTimeout(task, 1000);

/**
 * Stores state changes when the device is idle, or immediately when `write` is called. While this tab is signing the
 * guest out, it purges the stored state and writes nothing. If the guest has signed out in another tab, or another
 * guest has signed in there, reloads the page, which then starts with the other tab's state.
 */
export function createStatePersistor(store: Store<RootState>) {
  const writer = createSliceWriter(store.getState());
  /**
   * The stored user when this tab last read or wrote the state. Null if there was no user, or if this tab has purged
   * the state.
   */
  let lastUserEntry = localStorage.getItem(STORED_USER_KEY);
  /** Id of the last guest who used this tab. It is kept after a sign-out. */
  let lastGuestId = getSignedInGuestId(parseUser(lastUserEntry));
  let isWriteScheduled = false;
  /**
   * Whether the page is about to reload. Until then, this tab must not write or purge anything, because the stored
   * state belongs to the other tab.
   */
  let isReloading = false;

  const purgeUnlessReloading = () => {
    if (isReloading) return;
    purgeStoredState();
    lastUserEntry = null;
  };

  const reloadIfGuestChanged = (signedOutToken?: string) => {
    const state = store.getState();
    const userEntry = localStorage.getItem(STORED_USER_KEY);
    const storedUser = parseUser(userEntry);
    if (isReloading || !hasGuestChanged(state, storedUser, signedOutToken)) return;
    // If a tab has stored the old guest's state again after the sign-out, delete it. A new sign-in has a different
    // token, so its state is kept.
    if (userEntry === null || wasSignedOutElsewhere(storedUser, signedOutToken)) purgeUnlessReloading();
    isReloading = true;
    if (getSignedInGuestId(state.account.user)) hideVisitedPages();
    // Reloading "/logout" would sign out the guest who has just signed in from another tab.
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
      // Purge the state without waiting for the server's response. On a slow connection, the guest may close the app
      // before it arrives.
      purgeUnlessReloading();
      return;
    }

    // The `storage` event about a sign-in or sign-out in another tab may not have arrived yet. Check now, or this tab
    // would overwrite the other tab's state. If the guest has just signed in or out in this tab, its own state is
    // newer.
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

  /** Purges the stored state. If another guest has already signed in from another tab, reloads the page instead. */
  const purge = () => {
    const storedGuestId = getSignedInGuestId(parseUser(localStorage.getItem(STORED_USER_KEY)));
    if (storedGuestId && storedGuestId !== lastGuestId) reloadIfGuestChanged();
    else purgeUnlessReloading();
  };

  store.subscribe(() => {
    if (!isWriteScheduled) runWhenIdle(writeChanges);
    isWriteScheduled = true;
  });
  addEventListener("pagehide", write);
  addEventListener("storage", (event) => {
    if (event.key === STORED_USER_KEY) reloadIfGuestChanged(getSignedOutToken(event));
  });
  // A page that the browser restores from its back/forward cache has missed the `storage` events.
  addEventListener("pageshow", ({ persisted }) => persisted && reloadIfGuestChanged());

  return { write, purge };
}

export type StatePersistor = ReturnType<typeof createStatePersistor>;
