import { filter, mergeMap } from "rxjs";
import { appVersion } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { verifyTokenAndRefetchUserData } from "#state/actions/account";
import { appStart, resetState, resetStateKeepAuth, resetStateOnVersionChange, updateVersion } from "#state/actions/app";

/**
 * Placeholder that is used until "/version.txt" has loaded, or if loading fails. It doesn't mean that the app was
 * updated.
 */
const UNKNOWN_VERSION = "build_";

/**
 * Resets the state after an app update, but keeps the guest signed in. Emits all actions synchronously, while
 * `resetStateOnVersionChange` is being dispatched.
 */
export const appVersionEpic: AppEpic = (action$, state$) => {
  const version = appVersion() ?? UNKNOWN_VERSION;
  const { lastVersion } = state$.value.app;
  return action$.pipe(
    filter(resetStateOnVersionChange.match),
    mergeMap(() => {
      if (lastVersion === null) {
        return [...(isNativePlatform() ? [resetState()] : []), updateVersion(version), appStart()];
      }
      if (version === lastVersion || version === UNKNOWN_VERSION) return [];
      if (lastVersion === UNKNOWN_VERSION) return [updateVersion(version)];
      const { token } = state$.value.account.user;
      return [resetStateKeepAuth(), updateVersion(version), verifyTokenAndRefetchUserData(token), appStart()];
    }),
  );
};
