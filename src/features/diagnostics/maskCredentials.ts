import { redactCredentials } from "#core/redactCredentials";
import type { RootState } from "#state/RootState";

const MASK = "***";
const TOKENS = ["token", "myCruiseToken", "registeredGuestToken", "ssoRefreshToken"] as const;
/** The code resets a password. */
const SECRET_FIELD = /password|answer|^code$/i;

/** The fields that hold something, each with the mask in its place. */
const maskFields = (record: object, isSecret: (name: string) => boolean) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name]) => isSecret(name))
      .map(([name, value]) => [name, value && MASK]),
  );

/** A copy of the state that testers may see and pass on. It tells which secrets are there. */
export function maskCredentials(state: RootState): RootState {
  const redacted = redactCredentials(state);
  const { user } = redacted.account;
  const forms = Object.entries(redacted.form).map(([name, formState]) => {
    const secrets = maskFields(state.form[name]?.values ?? {}, (field) => SECRET_FIELD.test(field));
    return [name, { ...formState, values: { ...formState.values, ...secrets } }];
  });
  const tokens = maskFields(state.account.user, (name) => (TOKENS as readonly string[]).includes(name));
  return {
    ...redacted,
    account: { ...redacted.account, user: { ...user, ...tokens } },
    form: Object.fromEntries(forms),
  };
}

/** For a report. The texts of the catalogue and the pages that were open are left out. */
export function appStateJson(state: RootState) {
  const { intl: _intl, router: _router, ...others } = maskCredentials(state);
  return JSON.stringify(others);
}
