import { appMessages } from "#brand/messages/appMessages";
import { logNetwork } from "#core/loggers";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { getNetworkApi } from "#net/NetworkApi";
import { verifyEmailPath } from "../requests";
import type { RegistrationValues } from "./buildRegistrationBody";

/** Runs `check` when no other call has come for a while. One that has been overtaken never ends. */
function debounceAsync<Value, Result>(check: (value: Value) => Promise<Result>, wait: number) {
  let timer: ReturnType<typeof setTimeout>;
  return (value: Value) =>
    new Promise<Result>((resolve, reject) => {
      clearTimeout(timer);
      timer = setTimeout(() => check(value).then(resolve, reject), wait);
    });
}

/** Says that the address has an account. Without an answer the registration itself will find out. */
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
  500,
);
