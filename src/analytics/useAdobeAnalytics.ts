import { useContext, useMemo } from "react";
import { ReactReduxContext } from "react-redux";
import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import type { RootState } from "#state/RootState";
import { AdobeAnalyticsContext } from "./AdobeAnalyticsContext";
import type { ContextArguments } from "./dataLayerEvents";
import type { trackers } from "./reports";
import type { AnalyticsContext } from "./selectAnalyticsContext";
import { whenReportsLoaded } from "./whenReportsLoaded";

type Trackers = typeof trackers;
type BoundTrackers = { metadata: AnalyticsContext | null } & {
  [Name in keyof Trackers]: Trackers[Name] extends (current: never, ...own: infer Own) => void
    ? (...own: Own) => void
    : never;
};

/**
 * Returns an object that creates each tracking function when it is first accessed. The full list of functions is in the
 * reports chunk, which may not have loaded yet.
 */
function createTrackers(metadata: AnalyticsContext | null, readFlags: () => FeatureFlags) {
  const createdTrackers: Partial<Record<keyof Trackers, (...own: never[]) => void>> = {};
  const get = (_: object, name: keyof BoundTrackers) => {
    if (name === "metadata") return metadata;
    createdTrackers[name] ??= (...own) =>
      whenReportsLoaded(({ trackers }) => {
        const track = trackers[name] as (current: Required<ContextArguments>, ...own: unknown[]) => void;
        try {
          track([metadata, readFlags()], ...own);
        } catch (error) {
          // Screens report a tap before they handle it, so a broken tag must not keep them from opening the next page.
          console.warn(`[useAdobeAnalytics] ${name} failed:`, error);
        }
      });
    return createdTrackers[name];
  };
  return new Proxy({}, { get: get as ProxyHandler<object>["get"] }) as BoundTrackers;
}

/**
 * Returns the functions that screens use to send analytics reports. The functions stay the same between renders, and
 * read the guest's data and the feature flags when they are called. Without a store, they do nothing.
 */
export function useAdobeAnalytics() {
  const context = useContext(AdobeAnalyticsContext);
  const store = useContext(ReactReduxContext)?.store;
  if (!context) {
    console.warn("useAdobeAnalytics must be used within an AdobeAnalyticsProvider. Returning null.");
  }
  return useMemo(
    () => createTrackers(context, () => (store?.getState() as RootState | undefined)?.app?.featureFlags ?? {}),
    [context, store],
  );
}
