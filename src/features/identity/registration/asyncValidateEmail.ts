import { appMessages } from "#brand/messages/appMessages";
import { logNetwork } from "#core/loggers";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getNetworkApi } from "#net/NetworkApi";
import { verifyEmailPath } from "../requests";
import type { RegistrationValues } from "./buildRegistrationBody";

/** Delay between the guest's last keystroke and the check of the email address. */
const TYPING_PAUSE_MS = 500;

/**
 * Delays `check` until there has been no other call for `wait` milliseconds. The promises of skipped calls never
 * settle.
 */
function debounceAsync<Value, Result>(check: (value: Value) => Promise<Result>, wait: number) {
  let timer: ReturnType<typeof setTimeout>;
  return (value: Value) =>
    new Promise<Result>((resolve, reject) => {
      clearTimeout(timer);
      timer = setTimeout(() => check(value).then(resolve, reject), wait);
    });
}

/**
 * Returns an error if the email address already has an account. If the check itself fails, returns no error, because
 * the registration request checks the address again.
 */
export const asyncValidateEmail = debounceAsync(
  async ({ username = "" }: RegistrationValues): Promise<Record<string, unknown>> => {
    try {
      const response = await getNetworkApi().getJson(verifyEmailPath, {
        searchParams: { email: username },
        timeout: TIME_CONSTANTS.FIVE_SECONDS_MS,
      });
      const { verified } = response as { verified?: boolean };
      return verified ? { username: { ...appMessages.alreadyRegSrOnly, verified } } : {};
    } catch (error) {
      logNetwork("AsyncValidateEmail error:", (error as Error).message);
      return {};
    }
  },
  TYPING_PAUSE_MS,
);
