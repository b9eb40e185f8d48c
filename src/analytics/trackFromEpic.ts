import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { getAnalyticsPageInfo } from "./analyticsPageInfo";
import { whenReportsLoaded } from "./whenReportsLoaded";

type Trackers = typeof import("./reports").trackers;
type TrackerContext = Parameters<Trackers["trackError"]>[0];

/** For epics. What goes wrong in a report mustn't keep the guest's form from its answer. */
export const trackFromEpic = (
  state: RootState,
  warning: string,
  track: (trackers: Trackers, current: TrackerContext, page: string) => void,
) =>
  whenReportsLoaded(({ trackers, selectAnalyticsContext }) => {
    try {
      const { name } = getAnalyticsPageInfo(state.router.location?.pathname ?? "/");
      track(trackers, [selectAnalyticsContext(state), selectFeatureFlags(state)], name);
    } catch (error) {
      console.warn(warning, error);
    }
  });
