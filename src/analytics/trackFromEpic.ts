import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { getAnalyticsPageInfo } from "./analyticsPageInfo";
import { whenReportsLoaded } from "./whenReportsLoaded";

type Trackers = typeof import("./reports").trackers;
type TrackerContext = Parameters<Trackers["trackError"]>[0];

/**
 * Sends an analytics report from an epic. Catches all errors, because a failed report must not keep the form from
 * showing the server's response.
 */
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
