import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";

export const biometricsSetAvailable = plainCreator(ACTION_TYPES.BIOMETRICS_SET_AVAILABLE, (available: boolean) => ({
  available,
}));
export const biometricsSetEnabled = plainCreator(ACTION_TYPES.BIOMETRICS_SET_ENABLED, (enabled: boolean) => ({
  enabled,
}));
export const biometricsSetFingerprintDbChanged = plainCreator(
  ACTION_TYPES.BIOMETRICS_SET_FINGERPRINT_DB_CHANGED,
  (changed: boolean) => ({ changed }),
);

const storePassword = plainCreator(ACTION_TYPES.BIOMETRICS_STORE_PASSWORD, (form: string, password: string) => ({
  form,
  password,
}));
/** The form is known when the screen is built, the password when the guest has typed it. */
export const biometricsStorePassword = Object.assign(
  (form: string) => (password: string) => storePassword(form, password),
  { type: storePassword.type, match: storePassword.match },
);
/** Signs in with the stored password once the guest has proved who they are. */
export const biometricsRetrievePassword = plainCreator(ACTION_TYPES.BIOMETRICS_RETREIVE_PASSWORD, (prompt: string) => ({
  prompt,
}));
export const biometricsKeyDelete = plainCreator(ACTION_TYPES.BIOMETRICS_KEY_DELETE, (key: string) => ({ key }));

export const biometricsKeyDeleteResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_DELETE_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_DELETE_FAILURE,
});
export const biometricsKeyHasResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_HAS_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_HAS_FAILURE,
});
export const biometricsKeySaveResult = (ok: boolean) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_SAVE_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_SAVE_FAILURE,
});
export const biometricsKeyVerifyResult = (ok: boolean, value?: string) => ({
  type: ok ? ACTION_TYPES.BIOMETRICS_KEY_VERIFY_SUCCESS : ACTION_TYPES.BIOMETRICS_KEY_VERIFY_FAILURE,
  value,
});
