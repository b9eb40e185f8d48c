import { redactCredentials } from "#core/redactCredentials";
import type { RootState } from "#state/RootState";

const MASK = "***";
const TOKEN_FIELDS = ["token", "myCruiseToken", "registeredGuestToken", "ssoRefreshToken"] as const;
/** The code resets a password. */
const SECRET_FIELD_PATTERN = /password|answer|^code$/i;

/** The fields that hold something, each with the mask in its place. */
const getMaskedFields = (record: object, isSecret: (name: string) => boolean) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name]) => isSecret(name))
      .map(([name, value]) => [name, value && MASK]),
  );

/** A copy of the state that testers may see and pass on. It tells which secrets are there. */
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

/** For a report. The texts of the catalogue and the pages that were open are left out. */
export function appStateJson(state: RootState) {
  const { intl: _intl, router: _router, ...others } = maskCredentials(state);
  return JSON.stringify(others);
}
