import type { Action } from "@reduxjs/toolkit";
import { ignoreElements, tap } from "rxjs";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { getAnalyticsPageInfo } from "../analyticsPageInfo";
import { selectAnalyticsContext } from "../selectAnalyticsContext";

/** Data about the guest and the current page, which most analytics reports contain. */
export type ReportContext = ReturnType<typeof getReportContext>;
const getReportContext = (state: RootState) => ({
  state,
  featureState: selectUserFeatureState(state),
  pageName: getAnalyticsPageInfo(state.router.location?.pathname).name,
  context: selectAnalyticsContext(state),
  featureFlags: state.app.featureFlags,
});

type SendReport<Reported> = (action: Reported, reportContext: ReportContext, dependencies: EpicDependencies) => void;

interface ActionReport {
  matches(action: Action): boolean;
  sendReport: SendReport<Action>;
}

/**
 * Defines a report that `createReportingEpic` sends for each matching action. `matches` is usually an action creator's
 * `match` function, e.g. `loginSuccess.match`.
 */
export const on = <Reported extends Action>(
  matches: (action: Action) => action is Reported,
  sendReport: SendReport<Reported>,
): ActionReport => ({ matches, sendReport: sendReport as SendReport<Action> });

/**
 * Creates an epic that reports actions to the analytics services. For each action, only the first matching report is
 * sent. If sending it throws an error, the epic logs a warning and continues with the next action.
 */
export function createReportingEpic(name: string, ...reports: ActionReport[]): AppEpic {
  const epic: AppEpic = (action$, state$, dependencies) =>
    action$.pipe(
      tap((action) => {
        const report = reports.find(({ matches }) => matches(action));
        try {
          report?.sendReport(action, getReportContext(state$.value), dependencies);
        } catch (error) {
          console.warn(`[${name}] Failed to track:`, (error as Error).message);
        }
      }),
      ignoreElements(),
    );
  return Object.defineProperty(epic, "name", { value: name });
}
