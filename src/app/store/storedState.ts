import type { Store } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { isPlainRecord } from "#core/isPlainRecord";
import { logStore } from "#core/loggers";
import { isCredentialName } from "#core/redactCredentials";
import type { FormsState } from "#forms/formState";
import { initialState } from "#state/initialState";
import type { RootState, RouterLocation } from "#state/RootState";
import { selectIsSigningOut } from "#state/selectors/account";
import type { AccountUser } from "#state/types/account";
import { purgeStoredState, STORED_STATE_PREFIX, STORED_USER_KEY } from "./purgeStoredState";
import { migrateStoredState, type StoredStateTree } from "./storedStateMigrations";
import { hideVisitedPages } from "./visitedPages";

/** How the state is kept on the device: one entry for each slice, so that a change writes little. */
export const persistConfig = { version: 7, blacklist: ["intl", "app/waiting"] };

const VERSION_KEY = `${STORED_STATE_PREFIX}_persist`;
const SERIALIZED_VERSION = JSON.stringify({ version: persistConfig.version });

const isPathPersisted = (path: string) => !persistConfig.blacklist.some((left) => `${path}/`.startsWith(`${left}/`));

/** What is typed into secret fields stays in memory. After a reload a form isn't being sent, and no answer stands in it. */
function serializeSlice(path: string, slice: unknown) {
  if (!/^(form|router)\//.test(path)) return JSON.stringify(slice);
  const isFieldExcluded = (name: string) =>
    isCredentialName(name) ||
    (path.startsWith("form/") && (name === "submitting" || name === "error")) ||
    (path === `form/${FORM_NAMES.RESET_PASSWORD_GET_CODE}` && name === "code");
  return JSON.stringify(slice, (name, value) => (isFieldExcluded(name) ? undefined : value));
}

/**
 * What an older app hasn't stored, or as a record what is a list now, gets its first value, down to the members of the
 * slices and of the dialogs. So does an empty slice, without which no page could be drawn.
 */
function addMissingInitialValues(stored: unknown, first: unknown, depth: number): unknown {
  if (stored === undefined || (Array.isArray(first) && isPlainRecord(stored))) return first;
  if (stored === null && depth > 0) return first;
  if (depth === 0 || !isPlainRecord(stored) || !isPlainRecord(first)) return stored;
  const filledEntries = Object.entries(first).map(([name, value]) => [
    name,
    addMissingInitialValues(stored[name], value, name === "modals" ? depth : depth - 1),
  ]);
  return { ...stored, ...Object.fromEntries(filledEntries) };
}

function readStoredStateTree(): StoredStateTree {
  const tree: StoredStateTree = {};
  for (const entry of Object.keys(localStorage)) {
    const [key, ...name] = entry.slice(STORED_STATE_PREFIX.length).split("/");
    if (!entry.startsWith(STORED_STATE_PREFIX) || !key || name.length === 0) continue;
    tree[key] = { ...tree[key], [name.join("/")]: JSON.parse(localStorage.getItem(entry) ?? "null") };
  }
  if (Object.keys(tree).length === 0) return tree;
  const { version = -1 } = JSON.parse(localStorage.getItem(VERSION_KEY) ?? "{}");
  return migrateStoredState(tree, version, persistConfig.version);
}

/** Where the phone has ended the app, it begins on another page: the forms that go with theirs are gone, as ever. */
function dropFormsOfOtherPages({ router, form = {} }: StoredStateTree) {
  const { pathname } = (router?.location ?? {}) as Partial<RouterLocation>;
  if (pathname === location.pathname) return;
  for (const [name, { outlivesPage }] of Object.entries(form as FormsState)) {
    if (outlivesPage) continue;
    delete form[name];
    localStorage.removeItem(`${STORED_STATE_PREFIX}form/${name}`);
  }
}

/** The state of the last run, over that of `legacyState`. One that can't be read is dropped as a whole. */
export function loadStoredState(legacyState: Partial<RootState> = {}): RootState {
  let tree: StoredStateTree = {};
  try {
    tree = readStoredStateTree();
    dropFormsOfOtherPages(tree);
  } catch (error) {
    logStore("Dropping the stored state", error);
    purgeStoredState();
  }
  return addMissingInitialValues({ ...legacyState, ...tree }, initialState, 3) as RootState;
}

/** A full storage refuses some entries; the others still find their place. */
function storeEntry(key: string, text: string | undefined) {
  try {
    if (text === undefined) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
    return true;
  } catch (error) {
    logStore(`The storage refused "${key}"`, error);
    return false;
  }
}

const getPersistedSlices = (state: RootState) =>
  new Map<string, unknown>(
    Object.entries(state).flatMap(([key, slices]) =>
      Object.entries(slices)
        .map(([name, slice]) => [`${key}/${name}`, slice] as const)
        .filter(([path]) => isPathPersisted(path)),
    ),
  );

const getSignedInGuestId = ({ token, details, principal }: Partial<AccountUser>) =>
  !!token && (details?.userName ?? principal);
const parseStoredUser = (entry: string | null): Partial<AccountUser> => JSON.parse(entry ?? "null") ?? {};

const runWhenIdle = (task: () => void) =>
  "requestIdleCallback" in window ? requestIdleCallback(task, { timeout: 1000 }) : setTimeout(task, 1000);

/** Keeps the stored copy up to date. `write` does so at once, with all that wants to be stored. */
export function createStatePersistor(store: Store<RootState>) {
  let writtenSlices = getPersistedSlices(store.getState());
  /** What a full storage hasn't taken. It is offered again when it has changed, or when the app is put away. */
  const unsavedPaths = new Set<string>();
  /** The stored guest as this tab has last read or written it; null when there was none, or this tab has emptied the storage. */
  let lastUserEntry = localStorage.getItem(STORED_USER_KEY);
  /** Whom this tab has had last, also after the sign-out. */
  let lastGuest = getSignedInGuestId(parseStoredUser(lastUserEntry));
  let isWriteScheduled = false;
  let isReloading = false;

  const purge = () => {
    if (isReloading) return;
    purgeStoredState();
    lastUserEntry = null;
  };

  /** Another tab has signed the guest out, or somebody in: this one starts anew with what is stored now. */
  const reloadIfGuestChanged = ({ oldValue = null, newValue = null }: Partial<StorageEvent> = {}) => {
    const state = store.getState();
    const { user } = state.account;
    const entry = localStorage.getItem(STORED_USER_KEY);
    const stored = parseStoredUser(entry);
    const signedOutToken = (!getSignedInGuestId(parseStoredUser(newValue)) && parseStoredUser(oldValue).token) || "";
    const isGuestUnchanged = selectIsSigningOut(state)
      ? !stored.token || stored.token === user.token
      : getSignedInGuestId(stored) === getSignedInGuestId(user) && signedOutToken !== user.token;
    if (isGuestUnchanged || isReloading) return;
    // What a tab has written in the same moment would sign the guest in again. A new sign-in has another token.
    if (entry === null || signedOutToken === stored.token) purge();
    isReloading = true;
    if (getSignedInGuestId(user)) hideVisitedPages();
    // Opened again, the sign-out's own address would sign out whoever has come in meanwhile.
    if (location.pathname.startsWith("/logout")) location.replace("/landing");
    else location.reload();
  };

  const write = () => {
    isWriteScheduled = false;
    const state = store.getState();
    lastGuest = getSignedInGuestId(state.account.user) || lastGuest;
    const isSigningOut = selectIsSigningOut(state);
    // The event about it comes later: until then this tab would write back, or take away, what isn't its own any more.
    const hasStoredUserChanged = lastUserEntry !== localStorage.getItem(STORED_USER_KEY);
    if (
      isSigningOut ||
      (hasStoredUserChanged &&
        getSignedInGuestId(parseStoredUser(lastUserEntry)) === getSignedInGuestId(state.account.user))
    )
      reloadIfGuestChanged();
    if (isReloading) return;
    // On a weak line the server's answer takes its time, and the guest may put the phone away before.
    if (isSigningOut) return purge();
    const slices = getPersistedSlices(store.getState());
    if (localStorage.getItem(VERSION_KEY) !== SERIALIZED_VERSION) {
      // Nothing is stored, or a tree of another version: all of it is written anew.
      purge();
      writtenSlices = new Map();
      storeEntry(VERSION_KEY, SERIALIZED_VERSION);
    }
    for (const path of writtenSlices.keys()) {
      if (slices.has(path)) continue;
      localStorage.removeItem(STORED_STATE_PREFIX + path);
      writtenSlices.delete(path);
    }
    for (const [path, slice] of slices) {
      if (writtenSlices.get(path) === slice) continue;
      writtenSlices.set(path, slice);
      if (!storeEntry(STORED_STATE_PREFIX + path, serializeSlice(path, slice))) unsavedPaths.add(path);
    }
    lastUserEntry = localStorage.getItem(STORED_USER_KEY);
  };

  const writeAll = () => {
    for (const path of unsavedPaths) writtenSlices.delete(path);
    unsavedPaths.clear();
    write();
  };

  store.subscribe(() => {
    if (!isWriteScheduled) runWhenIdle(write);
    isWriteScheduled = true;
  });
  addEventListener("pagehide", writeAll);

  addEventListener("storage", (event) => event.key === STORED_USER_KEY && reloadIfGuestChanged(event));
  // A page that the browser had put aside comes back as it was, and has heard nothing.
  addEventListener("pageshow", ({ persisted }) => persisted && reloadIfGuestChanged());

  /** At the end of a sign-out. In another tab one may have ended before, and the next guest have signed in. */
  const purgeAfterSignOut = () => {
    const stored = getSignedInGuestId(parseStoredUser(localStorage.getItem(STORED_USER_KEY)));
    if (stored && stored !== lastGuest) reloadIfGuestChanged();
    else purge();
  };
  return { write: writeAll, purge: purgeAfterSignOut };
}

export type StatePersistor = ReturnType<typeof createStatePersistor>;
