import { filter, mergeMap } from "rxjs";
import { appVersion } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { verifyTokenAndRefetchUserData } from "#state/actions/account";
import { appStart, resetState, resetStateKeepAuth, resetStateOnVersionChange, updateVersion } from "#state/actions/app";

/** What stands there while "/version.txt" hasn't come. It says nothing of the version, neither now nor at the last start. */
const UNKNOWN_VERSION = "build_";

/** A new version of the app starts with an empty state; the guest stays signed in. All in the dispatch that asks. */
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
