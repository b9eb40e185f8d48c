import type { Store } from "@reduxjs/toolkit";
import { type ReactNode, useMemo } from "react";
import { useStore } from "react-redux";
import type { RootState } from "#state/RootState";
import { AdobeAnalyticsContext } from "./AdobeAnalyticsContext";
import type { AnalyticsContext } from "./selectAnalyticsContext";
import { getLoadedReports } from "./whenReportsLoaded";

const CONTEXT_FIELDS = ["tollardID", "authState", "userState", "cruise", "stateroom", "booking"] as const;

/**
 * Creates an object with getters that read the latest data from the store. The object itself never changes, so
 * components don't re-render when the data changes.
 */
function createLiveContext(store: Store<RootState>) {
  const context = {} as AnalyticsContext;
  for (const field of CONTEXT_FIELDS) {
    const get = () => getLoadedReports()?.selectAnalyticsContext(store.getState())[field];
    Object.defineProperty(context, field, { get, enumerable: true });
  }
  return context;
}

interface AdobeAnalyticsProviderProps {
  children?: ReactNode;
}

export function AdobeAnalyticsProvider({ children }: AdobeAnalyticsProviderProps) {
  const store = useStore<RootState>();
  const context = useMemo(() => createLiveContext(store), [store]);
  return <AdobeAnalyticsContext value={context}>{children}</AdobeAnalyticsContext>;
}
