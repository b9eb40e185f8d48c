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
  /** Does the same as `authenticate`. Some native shells have only this internal method. */
  internalAuthenticate: Authenticate;
}

interface SecureStoragePlugin {
  set(entry: { key: string; value: string }): Promise<void>;
  get(entry: { key: string }): Promise<{ value?: string | null } | null>;
  remove(entry: { key: string }): Promise<unknown>;
}

/** Internal methods of the secure-storage plugin. Some native shells have only these. */
interface InternalSecureStorage {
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
const getBiometricAuthPlugin = () => requirePlugin<BiometricAuthPlugin>("BiometricAuthNative");

function getSecureStorage(): SecureStoragePlugin {
  const plugin = requirePlugin<SecureStoragePlugin | InternalSecureStorage>("SecureStorage");
  if (plugin.get) return plugin;
  return {
    set: ({ key, value }) => plugin.internalSetItem({ prefixedKey: key, data: value }),
    get: async ({ key }) => ({ value: (await plugin.internalGetItem({ prefixedKey: key })).data }),
    remove: ({ key }) => plugin.internalRemoveItem({ prefixedKey: key }),
  };
}

/** Serializes the phone's biometric status to detect when the guest has changed it in the phone's settings. */
const biometryStateJson = (state: BiometryState) => {
  const { isAvailable, strongBiometryIsAvailable, biometryType, deviceIsSecure, reason } = state;
  return JSON.stringify({ isAvailable, strongBiometryIsAvailable, biometryType, deviceIsSecure, reason });
};
let lastBiometryState = "";

/** Whether the phone can verify the guest by fingerprint, face or passcode. */
async function biometricIsAvailable() {
  try {
    const state = await getBiometricAuthPlugin().checkBiometry();
    // Remember the first status, so that `biometricDatabaseChanged` can compare the next one with it.
    lastBiometryState ||= biometryStateJson(state);
    return !!(state.isAvailable || state.deviceIsSecure);
  } catch {
    throw new Error(BIOMETRICS_UNAVAILABLE);
  }
}

/**
 * Whether the phone's biometric status has changed since the last check in this session, e.g. because the guest has
 * removed the only fingerprint. A second fingerprint doesn't change the status.
 */
async function biometricDatabaseChanged() {
  // Only this check uses the plugin "BiometricAuth". If the native shell doesn't have it, the check fails, which counts
  // as no change.
  const state = biometryStateJson(await requirePlugin<BiometricAuthPlugin>("BiometricAuth").checkBiometry());
  const hasStateChanged = lastBiometryState !== "" && lastBiometryState !== state;
  lastBiometryState = state;
  return hasStateChanged;
}

async function biometricAuthenticate(reason: string) {
  const plugin = getBiometricAuthPlugin();
  const options = { reason, allowDeviceCredential: true };
  await (plugin.authenticate ? plugin.authenticate(options) : plugin.internalAuthenticate(options));
}

const readSecret = async (key: string) => (await getSecureStorage().get({ key }))?.value;

async function biometricSave(key: string, value: string) {
  await biometricAuthenticate("Authenticate to keep the secret");
  await getSecureStorage().set({ key, value });
}

async function biometricGet(key: string, reason: string) {
  await biometricAuthenticate(reason);
  const value = await readSecret(key);
  if (!value) throw new Error("no such key");
  return value;
}

async function biometricRemove(key: string) {
  await biometricAuthenticate("Authenticate");
  await getSecureStorage().remove({ key });
}

const toObservable =
  <Args extends unknown[], Result>(call: (...args: Args) => Promise<Result>) =>
  (...args: Args): Observable<Result> =>
    defer(() => call(...args));

/** Stores sign-in secrets, protected by fingerprint, face or passcode. All calls fail in a browser. */
export const biometricsApi = {
  isAvailable: toObservable(biometricIsAvailable),
  didFingerprintDatabaseChange: toObservable(biometricDatabaseChanged),
  hasKey: toObservable(async (key: string) => !!(await readSecret(key))),
  saveKey: toObservable(biometricSave),
  /** Asks for the guest's fingerprint, face or passcode, then emits the stored secret. */
  verifyKey: toObservable(biometricGet),
  deleteKey: toObservable(biometricRemove),
};
