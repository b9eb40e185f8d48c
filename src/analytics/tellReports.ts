import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { getAnalyticsPageInfo } from "./analyticsPageInfo";
import { whenReporting } from "./whenReporting";

type Trackers = typeof import("./reports").trackers;
type Current = Parameters<Trackers["trackError"]>[0];

/** For epics. What goes wrong in a report mustn't keep the guest's form from its answer. */
export const tellReports = (
  state: RootState,
  warning: string,
  track: (trackers: Trackers, current: Current, page: string) => void,
) =>
  whenReporting(({ trackers, selectAnalyticsContext }) => {
    try {
      const { name } = getAnalyticsPageInfo(state.router.location?.pathname ?? "/");
      track(trackers, [selectAnalyticsContext(state), selectFeatureFlags(state)], name);
    } catch (error) {
      console.warn(warning, error);
    }
  });
