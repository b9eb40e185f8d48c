import type { Store } from "@reduxjs/toolkit";
import { type ReactNode, useMemo } from "react";
import { useStore } from "react-redux";
import type { RootState } from "#state/RootState";
import { AdobeAnalyticsContext } from "./AdobeAnalyticsContext";
import type { AnalyticsContext } from "./selectAnalyticsContext";
import { loadedReports } from "./whenReporting";

const FIELDS = ["tollardID", "authState", "userState", "cruise", "stateroom", "booking"] as const;

/** One record for the store's life, whose fields say what holds when they are read: no screen renders for it. */
function createCurrentContext(store: Store<RootState>) {
  const context = {} as AnalyticsContext;
  for (const field of FIELDS) {
    const get = () => loadedReports()?.selectAnalyticsContext(store.getState())[field];
    Object.defineProperty(context, field, { get, enumerable: true });
  }
  return context;
}

interface AdobeAnalyticsProviderProps {
  children?: ReactNode;
}

export function AdobeAnalyticsProvider({ children }: AdobeAnalyticsProviderProps) {
  const store = useStore<RootState>();
  const context = useMemo(() => createCurrentContext(store), [store]);
  return <AdobeAnalyticsContext value={context}>{children}</AdobeAnalyticsContext>;
}
