import type { Store } from "@reduxjs/toolkit";
import { FORM_NAMES } from "#core/formNames";
import { isPlainRecord } from "#core/isPlainRecord";
import { logStore } from "#core/loggers";
import { purgeStoredState, STORED_STATE_PREFIX, STORED_USER_KEY } from "#core/purgeStoredState";
import { isCredentialName } from "#core/redactCredentials";
import type { FormsState } from "#forms/formState";
import { initialState } from "#state/initialState";
import type { RootState, RouterLocation } from "#state/RootState";
import { selectIsSigningOut } from "#state/selectors/account";
import type { AccountUser } from "#state/shapes/account";
import { leavePagesBehind } from "./formerPages";
import { migrateStoredTree, type StoredTree } from "./storedStateMigrations";

/** How the state is kept on the device: one entry for each slice, so that a change writes little. */
export const persistConfig = { version: 7, blacklist: ["intl", "app/waiting"] };

const VERSION_KEY = `${STORED_STATE_PREFIX}_persist`;
const VERSION_ENTRY = JSON.stringify({ version: persistConfig.version });

const isKept = (path: string) => !persistConfig.blacklist.some((left) => `${path}/`.startsWith(`${left}/`));

/** What is typed into secret fields stays in memory. After a reload a form isn't being sent, and no answer stands in it. */
function textOf(path: string, slice: unknown) {
  if (!/^(form|router)\//.test(path)) return JSON.stringify(slice);
  const isLeftOut = (name: string) =>
    isCredentialName(name) ||
    (path.startsWith("form/") && (name === "submitting" || name === "error")) ||
    (path === `form/${FORM_NAMES.RESET_PASSWORD_GET_CODE}` && name === "code");
  return JSON.stringify(slice, (name, value) => (isLeftOut(name) ? undefined : value));
}

/**
 * What an older app hasn't stored, or as a record what is a list now, gets its first value, down to the members of the
 * slices and of the dialogs. So does an empty slice, without which no page could be drawn.
 */
function withFirstValues(stored: unknown, first: unknown, depth: number): unknown {
  if (stored === undefined || (Array.isArray(first) && isPlainRecord(stored))) return first;
  if (stored === null && depth > 0) return first;
  if (depth === 0 || !isPlainRecord(stored) || !isPlainRecord(first)) return stored;
  const filled = Object.entries(first).map(([name, value]) => [
    name,
    withFirstValues(stored[name], value, name === "modals" ? depth : depth - 1),
  ]);
  return { ...stored, ...Object.fromEntries(filled) };
}

function readStoredTree(): StoredTree {
  const tree: StoredTree = {};
  for (const entry of Object.keys(localStorage)) {
    const [key, ...name] = entry.slice(STORED_STATE_PREFIX.length).split("/");
    if (!entry.startsWith(STORED_STATE_PREFIX) || !key || name.length === 0) continue;
    tree[key] = { ...tree[key], [name.join("/")]: JSON.parse(localStorage.getItem(entry) ?? "null") };
  }
  if (Object.keys(tree).length === 0) return tree;
  const { version = -1 } = JSON.parse(localStorage.getItem(VERSION_KEY) ?? "{}");
  return migrateStoredTree(tree, version, persistConfig.version);
}

/** Where the phone has ended the app, it begins on another page: the forms that go with theirs are gone, as ever. */
function dropLeftForms({ router, form = {} }: StoredTree) {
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
  let tree: StoredTree = {};
  try {
    tree = readStoredTree();
    dropLeftForms(tree);
  } catch (error) {
    logStore("Dropping the stored state", error);
    purgeStoredState();
  }
  return withFirstValues({ ...legacyState, ...tree }, initialState, 3) as RootState;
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

const slicesOf = (state: RootState) =>
  new Map<string, unknown>(
    Object.entries(state).flatMap(([key, slices]) =>
      Object.entries(slices)
        .map(([name, slice]) => [`${key}/${name}`, slice] as const)
        .filter(([path]) => isKept(path)),
    ),
  );

const guestOf = ({ token, details, principal }: Partial<AccountUser>) => !!token && (details?.userName ?? principal);
const userIn = (entry: string | null): Partial<AccountUser> => JSON.parse(entry ?? "null") ?? {};

const whenIdle = (task: () => void) =>
  "requestIdleCallback" in window ? requestIdleCallback(task, { timeout: 1000 }) : setTimeout(task, 1000);

/** Keeps the stored copy up to date. `write` does so at once, with all that wants to be stored. */
export function keepStoredState(store: Store<RootState>) {
  let written = slicesOf(store.getState());
  /** What a full storage hasn't taken. It is offered again when it has changed, or when the app is put away. */
  const refused = new Set<string>();
  /** The stored guest as this tab has last read or written it; null when there was none, or this tab has emptied the storage. */
  let lastUser = localStorage.getItem(STORED_USER_KEY);
  /** Whom this tab has had last, also after the sign-out. */
  let lastGuest = guestOf(userIn(lastUser));
  let isPlanned = false;
  let isGivenUp = false;

  const purge = () => {
    if (isGivenUp) return;
    purgeStoredState();
    lastUser = null;
  };

  /** Another tab has signed the guest out, or somebody in: this one starts anew with what is stored now. */
  const follow = ({ oldValue = null, newValue = null }: Partial<StorageEvent> = {}) => {
    const state = store.getState();
    const { user } = state.account;
    const entry = localStorage.getItem(STORED_USER_KEY);
    const stored = userIn(entry);
    const ended = (!guestOf(userIn(newValue)) && userIn(oldValue).token) || "";
    const isKnown = selectIsSigningOut(state)
      ? !stored.token || stored.token === user.token
      : guestOf(stored) === guestOf(user) && ended !== user.token;
    if (isKnown || isGivenUp) return;
    // What a tab has written in the same moment would sign the guest in again. A new sign-in has another token.
    if (entry === null || ended === stored.token) purge();
    isGivenUp = true;
    if (guestOf(user)) leavePagesBehind();
    // Opened again, the sign-out's own address would sign out whoever has come in meanwhile.
    if (location.pathname.startsWith("/logout")) location.replace("/landing");
    else location.reload();
  };

  const write = () => {
    isPlanned = false;
    const state = store.getState();
    lastGuest = guestOf(state.account.user) || lastGuest;
    const isSigningOut = selectIsSigningOut(state);
    // The event about it comes later: until then this tab would write back, or take away, what isn't its own any more.
    const isChanged = lastUser !== localStorage.getItem(STORED_USER_KEY);
    if (isSigningOut || (isChanged && guestOf(userIn(lastUser)) === guestOf(state.account.user))) follow();
    if (isGivenUp) return;
    // On a weak line the server's answer takes its time, and the guest may put the phone away before.
    if (isSigningOut) return purge();
    const slices = slicesOf(store.getState());
    if (localStorage.getItem(VERSION_KEY) !== VERSION_ENTRY) {
      // Nothing is stored, or a tree of another version: all of it is written anew.
      purge();
      written = new Map();
      storeEntry(VERSION_KEY, VERSION_ENTRY);
    }
    for (const path of written.keys()) {
      if (slices.has(path)) continue;
      localStorage.removeItem(STORED_STATE_PREFIX + path);
      written.delete(path);
    }
    for (const [path, slice] of slices) {
      if (written.get(path) === slice) continue;
      written.set(path, slice);
      if (!storeEntry(STORED_STATE_PREFIX + path, textOf(path, slice))) refused.add(path);
    }
    lastUser = localStorage.getItem(STORED_USER_KEY);
  };

  const writeAll = () => {
    for (const path of refused) written.delete(path);
    refused.clear();
    write();
  };

  store.subscribe(() => {
    if (!isPlanned) whenIdle(write);
    isPlanned = true;
  });
  addEventListener("pagehide", writeAll);

  addEventListener("storage", (event) => event.key === STORED_USER_KEY && follow(event));
  // A page that the browser had put aside comes back as it was, and has heard nothing.
  addEventListener("pageshow", ({ persisted }) => persisted && follow());

  /** At the end of a sign-out. In another tab one may have ended before, and the next guest have signed in. */
  const forgetGuest = () => {
    const stored = guestOf(userIn(localStorage.getItem(STORED_USER_KEY)));
    if (stored && stored !== lastGuest) follow();
    else purge();
  };
  return { write: writeAll, purge: forgetGuest };
}
