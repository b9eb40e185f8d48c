import type { Action } from "@reduxjs/toolkit";
import { filter, ignoreElements, tap } from "rxjs";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { getAnalyticsPageInfo } from "../analyticsPageInfo";
import { selectAnalyticsContext } from "../selectAnalyticsContext";

/** What a report says besides what happened. */
export type ReportContext = ReturnType<typeof getReportContext>;
const getReportContext = (state: RootState) => ({
  state,
  featureState: selectUserFeatureState(state),
  pageName: getAnalyticsPageInfo(state.router.location?.pathname).name,
  context: selectAnalyticsContext(state),
  featureFlags: state.app.featureFlags,
});

/** An epic that tells of actions and leads to none. A report that fails is missing, and the next one is sent. */
export function createReportingEpic<Watched extends Action>(
  name: string,
  isWatched: (action: Action) => action is Watched,
  report: (action: Watched, current: ReportContext, dependencies: EpicDependencies) => void,
): AppEpic {
  const epic: AppEpic = (action$, state$, dependencies) =>
    action$.pipe(
      filter(isWatched),
      tap((action) => {
        try {
          report(action, getReportContext(state$.value), dependencies);
        } catch (error) {
          console.warn(`[${name}] Failed to track:`, (error as Error).message);
        }
      }),
      ignoreElements(),
    );
  return Object.defineProperty(epic, "name", { value: name });
}
