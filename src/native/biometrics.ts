import { defer, type Observable } from "rxjs";
import { getPlugin } from "./bridge";

interface BiometryState {
  isAvailable?: boolean;
  strongBiometryIsAvailable?: boolean;
  biometryType?: number;
  deviceIsSecure?: boolean;
  reason?: string;
}

type Authenticate = (options: { reason: string; allowDeviceCredential: boolean }) => Promise<void>;

interface BiometricAuthPlugin {
  checkBiometry(): Promise<BiometryState>;
  authenticate?: Authenticate;
  /** The same, in a shell that offers the phone's half of the plugin alone. */
  internalAuthenticate: Authenticate;
}

interface SecureStoragePlugin {
  set(entry: { key: string; value: string }): Promise<void>;
  get(entry: { key: string }): Promise<{ value?: string | null } | null>;
  remove(entry: { key: string }): Promise<unknown>;
}

/** The phone's half of the plugin. */
interface BareSecureStorage {
  get?: undefined;
  internalSetItem(entry: { prefixedKey: string; data: string }): Promise<void>;
  internalGetItem(entry: { prefixedKey: string }): Promise<{ data?: string | null }>;
  internalRemoveItem(entry: { prefixedKey: string }): Promise<unknown>;
}

const BIOMETRICS_UNAVAILABLE = "biometrics unavailable";

function requirePlugin<Plugin>(name: string): Plugin {
  const plugin = getPlugin<Plugin>(name);
  if (!plugin) throw new Error(BIOMETRICS_UNAVAILABLE);
  return plugin;
}
const biometricAuth = () => requirePlugin<BiometricAuthPlugin>("BiometricAuthNative");

function secureStorage(): SecureStoragePlugin {
  const plugin = requirePlugin<SecureStoragePlugin | BareSecureStorage>("SecureStorage");
  if (plugin.get) return plugin;
  return {
    set: ({ key, value }) => plugin.internalSetItem({ prefixedKey: key, data: value }),
    get: async ({ key }) => ({ value: (await plugin.internalGetItem({ prefixedKey: key })).data }),
    remove: ({ key }) => plugin.internalRemoveItem({ prefixedKey: key }),
  };
}

/** What tells one set of enrolled fingers and faces from another. */
const biometryStateJson = (state: BiometryState) => {
  const { isAvailable, strongBiometryIsAvailable, biometryType, deviceIsSecure, reason } = state;
  return JSON.stringify({ isAvailable, strongBiometryIsAvailable, biometryType, deviceIsSecure, reason });
};
let rememberedState = "";

/** Whether the phone can tell that it is the guest, by finger, face or passcode. */
async function biometricIsAvailable() {
  try {
    const state = await biometricAuth().checkBiometry();
    rememberedState ||= biometryStateJson(state);
    return !!(state.isAvailable || state.deviceIsSecure);
  } catch {
    throw new Error(BIOMETRICS_UNAVAILABLE);
  }
}

/** Whether fingers or faces were enrolled or removed since the last look. */
async function biometricDatabaseChanged() {
  const state = biometryStateJson(await requirePlugin<BiometricAuthPlugin>("BiometricAuth").checkBiometry());
  const hasChanged = rememberedState !== "" && rememberedState !== state;
  rememberedState = state;
  return hasChanged;
}

async function biometricAuthenticate(reason: string) {
  const plugin = biometricAuth();
  const options = { reason, allowDeviceCredential: true };
  await (plugin.authenticate ? plugin.authenticate(options) : plugin.internalAuthenticate(options));
}

const readSecret = async (key: string) => (await secureStorage().get({ key }))?.value;

async function biometricSave(key: string, value: string) {
  await biometricAuthenticate("Authenticate to keep the secret");
  await secureStorage().set({ key, value });
}

async function biometricGet(key: string, reason: string) {
  await biometricAuthenticate(reason);
  const value = await readSecret(key);
  if (!value) throw new Error("no such key");
  return value;
}

async function biometricRemove(key: string) {
  await biometricAuthenticate("Authenticate");
  await secureStorage().remove({ key });
}

const asStream =
  <Args extends unknown[], Answer>(call: (...args: Args) => Promise<Answer>) =>
  (...args: Args): Observable<Answer> =>
    defer(() => call(...args));

/** Keeps what signs the guest in, behind a finger, a face or the passcode. Without a phone every call fails. */
export const biometricsApi = {
  isAvailable: asStream(biometricIsAvailable),
  didFingerprintDatabaseChange: asStream(biometricDatabaseChanged),
  hasKey: asStream(async (key: string) => !!(await readSecret(key))),
  saveKey: asStream(biometricSave),
  /** Asks the guest to prove who they are, then gives what was saved. */
  verifyKey: asStream(biometricGet),
  deleteKey: asStream(biometricRemove),
};
