import { FORM_NAMES } from "#core/formNames";
import { isPlainRecord } from "#core/isPlainRecord";
import { logStore } from "#core/loggers";
import { isCredentialName } from "#core/redactCredentials";
import type { FormsState } from "#forms/formState";
import { initialState } from "#state/initialState";
import type { RootState, RouterLocation } from "#state/RootState";
import { purgeStoredState, STORED_STATE_PREFIX } from "./purgeStoredState";
import { migrateStoredState, type StoredStateTree } from "./storedStateMigrations";

/**
 * Version of the stored state, and paths that aren't stored. Each slice has its own entry in `localStorage`, e.g.
 * "root/account/user", so a change to one slice doesn't rewrite the whole state.
 */
export const persistConfig = { version: 7, blacklist: ["intl", "app/waiting"] };

const VERSION_KEY = `${STORED_STATE_PREFIX}_persist`;
const SERIALIZED_VERSION = JSON.stringify({ version: persistConfig.version });

const isPathPersisted = (path: string) =>
  !persistConfig.blacklist.some((excluded) => `${path}/`.startsWith(`${excluded}/`));

/**
 * Serializes a slice. Leaves out secret fields in forms and router state, which must never be stored. In forms, also
 * leaves out `submitting` and `error`, because no request is running after a reload.
 */
function serializeSlice(path: string, slice: unknown) {
  if (!/^(form|router)\//.test(path)) return JSON.stringify(slice);
  const isFieldExcluded = (name: string) =>
    isCredentialName(name) ||
    (path.startsWith("form/") && (name === "submitting" || name === "error")) ||
    (path === `form/${FORM_NAMES.RESET_PASSWORD_GET_CODE}` && name === "code");
  return JSON.stringify(slice, (name, value) => (isFieldExcluded(name) ? undefined : value));
}

/**
 * Number of levels at which missing values are filled in: the top-level keys, their slices, and the slices' members.
 */
const FILLED_LEVELS = 3;

/**
 * Uses the initial value wherever a stored value would break the app: for members that an older version didn't have,
 * for objects where the app now expects a list, and for slices that are null. `app.modals` gets an extra level, because
 * each dialog in it has members of its own.
 */
function addMissingInitialValues(stored: unknown, initial: unknown, levels: number): unknown {
  if (stored === undefined || (Array.isArray(initial) && isPlainRecord(stored))) return initial;
  if (stored === null && levels > 0) return initial;
  if (levels === 0 || !isPlainRecord(stored) || !isPlainRecord(initial)) return stored;
  const filledEntries = Object.entries(initial).map(([name, value]) => [
    name,
    addMissingInitialValues(stored[name], value, name === "modals" ? levels : levels - 1),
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

/**
 * If the app starts on a different page than the stored one, e.g. after the OS has killed it, removes all forms without
 * `outlivesPage`.
 */
function dropFormsOfOtherPages({ router, form = {} }: StoredStateTree) {
  const { pathname } = (router?.location ?? {}) as Partial<RouterLocation>;
  if (pathname === location.pathname) return;
  for (const [name, { outlivesPage }] of Object.entries(form as FormsState)) {
    if (outlivesPage) continue;
    delete form[name];
    localStorage.removeItem(`${STORED_STATE_PREFIX}form/${name}`);
  }
}

/** Returns the state of the last session, merged over `legacyState`. If the stored state can't be read, deletes it. */
export function loadStoredState(legacyState: Partial<RootState> = {}): RootState {
  let tree: StoredStateTree = {};
  try {
    tree = readStoredStateTree();
    dropFormsOfOtherPages(tree);
  } catch (error) {
    logStore("Dropping the stored state", error);
    purgeStoredState();
  }
  return addMissingInitialValues({ ...legacyState, ...tree }, initialState, FILLED_LEVELS) as RootState;
}

/**
 * Stores an entry, or removes it if `text` is undefined. Returns false if there isn't enough space. Smaller entries may
 * still fit.
 */
function storeEntry(key: string, text: string | undefined) {
  try {
    if (text === undefined) localStorage.removeItem(key);
    else localStorage.setItem(key, text);
    return true;
  } catch (error) {
    logStore(`Failed to store "${key}"`, error);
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

/** Creates a writer that stores only the slices that have changed since `loadedState` or the last write. */
export function createSliceWriter(loadedState: RootState) {
  let writtenSlices = getPersistedSlices(loadedState);
  /** Paths of slices that didn't fit into storage. `write` retries a slice when it changes, or after `retryUnsaved`. */
  const unsavedPaths = new Set<string>();

  const write = (state: RootState) => {
    const slices = getPersistedSlices(state);
    if (localStorage.getItem(VERSION_KEY) !== SERIALIZED_VERSION) {
      // The storage is empty or contains another version's state, so write all slices.
      purgeStoredState();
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
  };

  const retryUnsaved = () => {
    for (const path of unsavedPaths) writtenSlices.delete(path);
    unsavedPaths.clear();
  };

  return { write, retryUnsaved };
}
