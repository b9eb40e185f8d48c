import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, cleanup, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { initialState } from "#state/initialState";
import { useDispatchWithRetry } from "./useDispatchWithRetry";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Renders the hook with a simulated server call "pay", which takes half a second and accepts one action every 5
 * seconds. With `acceptsActions: false`, the call accepts no actions.
 */
function renderRetryHook({ acceptsActions = true } = {}) {
  const sent: string[] = [];
  const start = Date.now();
  let lastTime = Number.NEGATIVE_INFINITY;
  const payMiddleware: Middleware = (store) => (next) => (action) => {
    const { type } = action as { type: string };
    if (!type.startsWith("pay") || !acceptsActions || Date.now() - lastTime < 5000) return next(action);
    lastTime = Date.now();
    sent.push(`${Date.now() - start} ${type}`);
    store.dispatch(startWaitingFor("pay"));
    setTimeout(() => store.dispatch(doneWaitingFor("pay")), 500);
  };
  const reducer = (state = initialState, action: { type: string }) => {
    const waiting = startWaitingFor.match(action) ? ["pay"] : state.app.waiting;
    return { ...state, app: { ...state.app, waiting: doneWaitingFor.match(action) ? [] : waiting } };
  };
  const store = configureStore({ reducer, middleware: () => new Tuple(payMiddleware) });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useDispatchWithRetry("pay"), { wrapper });
  return {
    sent,
    tap: (type: string) => act(() => result.current.send({ type })),
    advanceTime(ms: number, step = 50) {
      for (let passed = 0; passed < ms; passed += step) act(() => vi.advanceTimersByTime(step));
    },
    isHeldBack: () => result.current.isHeldBack,
  };
}

test("useDispatchWithRetry sends a throttled action as soon as the throttle allows it", () => {
  const { sent, tap, advanceTime, isHeldBack } = renderRetryHook();
  tap("pay 1");
  advanceTime(1000);
  tap("pay 2");
  expect(isHeldBack()).toBe(true);
  advanceTime(20_000);
  expect(sent).toEqual(["0 pay 1", "5000 pay 2"]);
  expect(isHeldBack()).toBe(false);
});

test.each([50, 6000])("useDispatchWithRetry gives up on a call that never starts (render every %i ms)", (step) => {
  const { sent, tap, advanceTime, isHeldBack } = renderRetryHook({ acceptsActions: false });
  tap("pay");
  advanceTime(6000, step);
  expect([sent, isHeldBack()]).toEqual([[], false]);
});
