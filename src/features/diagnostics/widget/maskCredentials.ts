import { redactCredentials } from "#core/redactCredentials";
import type { RootState } from "#state/RootState";

const MASK = "***";
const TOKEN_FIELDS = ["token", "myCruiseToken", "registeredGuestToken", "ssoRefreshToken"] as const;
/** Matches the names of form fields that contain secrets, e.g. `code` for the password reset code. */
const SECRET_FIELD_PATTERN = /password|answer|^code$/i;

/** Returns an object's secret fields, with non-empty values replaced by a mask. */
const getMaskedFields = (record: object, isSecret: (name: string) => boolean) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name]) => isSecret(name))
      .map(([name, value]) => [name, value && MASK]),
  );

/** Returns a copy of the state with its secrets masked. Empty secrets stay empty. */
export function maskCredentials(state: RootState): RootState {
  const redactedState = redactCredentials(state);
  const { user } = redactedState.account;
  const forms = Object.entries(redactedState.form).map(([name, formState]) => {
    const maskedValues = getMaskedFields(state.form[name]?.values ?? {}, (field) => SECRET_FIELD_PATTERN.test(field));
    return [name, { ...formState, values: { ...formState.values, ...maskedValues } }];
  });
  const maskedTokens = getMaskedFields(state.account.user, (name) =>
    (TOKEN_FIELDS as readonly string[]).includes(name),
  );
  return {
    ...redactedState,
    account: { ...redactedState.account, user: { ...user, ...maskedTokens } },
    form: Object.fromEntries(forms),
  };
}

/** Returns the masked state as JSON for a bug report, without the app's messages and the router's history. */
export function appStateJson(state: RootState) {
  const { intl: _intl, router: _router, ...others } = maskCredentials(state);
  return JSON.stringify(others);
}
