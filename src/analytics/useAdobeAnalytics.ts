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

/** Makes each function when it is first asked for: what they are called stands in the reports' script. */
function createTrackers(metadata: AnalyticsContext | null, readFlags: () => FeatureFlags) {
  const made: Partial<Record<keyof Trackers, (...own: never[]) => void>> = {};
  const get = (_: object, name: keyof BoundTrackers) => {
    if (name === "metadata") return metadata;
    made[name] ??= (...own) =>
      whenReportsLoaded(({ trackers }) => {
        const track = trackers[name] as (current: Required<ContextArguments>, ...own: unknown[]) => void;
        track([metadata, readFlags()], ...own);
      });
    return made[name];
  };
  return new Proxy({}, { get: get as ProxyHandler<object>["get"] }) as BoundTrackers;
}

/**
 * What screens report with. The functions stay the same from render to render, read guest, voyage and flags when they
 * are called, and send nothing without a store.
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
