import { filter, mergeMap } from "rxjs";
import { appVersion } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { verifyTokenAndRefetchUserData } from "#state/actions/account";
import { appStart, resetState, resetStateKeepAuth, resetStateOnVersionChange, updateVersion } from "#state/actions/app";

/** A new version of the app starts with an empty state; the guest stays signed in. All in the dispatch that asks. */
export const appVersionEpic: AppEpic = (action$, state$) => {
  const version = appVersion() ?? "build_";
  const { lastVersion } = state$.value.app;
  return action$.pipe(
    filter(resetStateOnVersionChange.match),
    mergeMap(() => {
      if (lastVersion === null) {
        return [...(isNativePlatform() ? [resetState()] : []), updateVersion(version), appStart()];
      }
      if (lastVersion === version) return [];
      const { token } = state$.value.account.user;
      return [resetStateKeepAuth(), updateVersion(version), verifyTokenAndRefetchUserData(token), appStart()];
    }),
  );
};
