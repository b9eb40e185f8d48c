import { appMessages } from "#brand/messages/appMessages";
import { logNetwork } from "#core/loggers";
import { FLEET_CODE } from "#core/settings";
import { fillPath } from "#net/fillPath";
import { getNetworkApi } from "#net/NetworkApi";
import type { RegistrationValues } from "./model/registrationBody";

/** Runs `check` when no other call has come for a while. One that has been overtaken never ends. */
function debounceAsync<Value, Result>(check: (value: Value) => Promise<Result>, wait: number) {
  let timer: ReturnType<typeof setTimeout>;
  return (value: Value) =>
    new Promise<Result>((resolve, reject) => {
      clearTimeout(timer);
      timer = setTimeout(() => check(value).then(resolve, reject), wait);
    });
}

const verifyPath = fillPath("/registration/v2.0.0/companyCode/:companyCode/mycruise/verify", {
  companyCode: FLEET_CODE,
});

/** Says that the address has an account. Without an answer the registration itself will find out. */
export const asyncValidateEmail = debounceAsync(
  async ({ username = "" }: RegistrationValues): Promise<Record<string, unknown>> => {
    try {
      const reply = await getNetworkApi().getJson(verifyPath, { searchParams: { email: username } });
      const { verified } = reply as { verified?: boolean };
      return verified ? { username: { ...appMessages.alreadyRegSrOnly, verified } } : {};
    } catch (error) {
      logNetwork("AsyncValidateEmail error:", (error as Error).message);
      return {};
    }
  },
  500,
);
