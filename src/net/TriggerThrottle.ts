import type { Action } from "@reduxjs/toolkit";
import type { MonoTypeOperatorFunction, Observable } from "rxjs";
import type { NetworkState } from "#core/states";

/** Limits how often a call's triggers can send a request. */
export interface TriggerThrottle<Trigger> {
  /** Operator that drops triggers that come too soon after the previous one. */
  dropEarlyTriggers: MonoTypeOperatorFunction<Trigger>;
  /** Must be called at each stage of a request. A request that is replaced by a newer one counts as cancelled. */
  trackRequest(event: "started" | "responded" | "failed" | "cancelled", path: string): void;
}

/** Fields of a triggering action that can override the throttle. */
export interface ThrottledTrigger {
  force?: boolean;
  payload?: unknown;
}

export const isForcedRequest = ({ force, payload }: ThrottledTrigger) =>
  force || (payload as { force?: boolean } | undefined)?.force;

export interface TriggerThrottleContext<Trigger> {
  action$: Observable<Action>;
  getPath(trigger: Trigger): string;
  getNetworkState(): NetworkState | null;
  /** Whether the app has opened another page, but the guest still sees the old one. */
  isNextPageOpening(): boolean;
}
