import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, renderHook, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { formReducer } from "#forms/formReducer";
import { getGatewayInfo, saveGatewayInformation } from "#state/actions/purchases";
import { openErrorToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { app as appSlices } from "#state/slices/app";
import { LocaleProvider } from "../LocaleProvider";
import { startHostedSession } from "./hostedSession";
import { SessionCountdown } from "./SessionCountdown";
import { useSubmitAfterCardUpdate } from "./useSubmitAfterCardUpdate";
import { type WithPaymentSessionProps, withPaymentSession } from "./withPaymentSession";

vi.mock("./hostedSession", () => ({ startHostedSession: vi.fn() }));
const start = vi.mocked(startHostedSession);

function renderInApp(page: React.ReactNode) {
  const store = configureStore({
    reducer: (state: RootState = initialState, action) => ({
      ...state,
      app: {
        ...state.app,
        waiting: appSlices.waiting(state.app.waiting, action),
        purchasing: appSlices.purchasing(state.app.purchasing, action),
      },
      form: formReducer(state.form, action),
    }),
  });
  const { unmount } = render(
    <Provider store={store}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>
          <MemoryRouter>{page}</MemoryRouter>
        </AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
  );
  return { store, unmount };
}

beforeEach(() => void start.mockReset().mockResolvedValue(undefined));
afterEach(cleanup);

test("keeps the typed card details when the app receives a new gateway session", async () => {
  const CardForm = withPaymentSession(({ isUpdating, readyToPurchase, sessionExpired }: WithPaymentSessionProps) => {
    if (isUpdating) return <p>updating</p>;
    return <p>{sessionExpired ? "over" : readyToPurchase ? "ready" : "empty"}</p>;
  });
  const { store, unmount } = renderInApp(<CardForm />);
  const renewSession = (sessionId: string) =>
    act(() => {
      store.dispatch(startWaitingFor(getGatewayInfo.type));
      store.dispatch(saveGatewayInformation({ sessionId }));
      store.dispatch(doneWaitingFor(getGatewayInfo.type));
    });
  const getSessionIds = () => start.mock.calls.map(([{ sessionId }]) => sessionId);
  const getLatestCall = () => start.mock.calls.at(-1) as Parameters<typeof startHostedSession>;

  renewSession("A");
  expect(getSessionIds().at(-1)).toBe("A");
  const [, controller, gateway] = getLatestCall();
  act(() => gateway.onTyped());
  expect(screen.getByText("updating")).toBeTruthy();
  act(() => gateway.formSessionUpdate({ status: "ok", session: { id: "A" } }));
  renewSession("B");
  expect(screen.getByText("ready")).toBeTruthy();
  expect(getSessionIds().at(-1)).toBe("A");

  act(() => gateway.formSessionUpdate({ status: "request_timeout" }));
  expect(screen.getByText("over")).toBeTruthy();
  renewSession("C");
  expect(getSessionIds().at(-1)).toBe("C");
  expect(controller.signal.aborted).toBe(true);
  expect(screen.getByText("empty")).toBeTruthy();
  unmount();
  expect(getLatestCall()[1].signal.aborted).toBe(true);
});

test("shows an alert if the card gateway fails, but not if the payment session is replaced", async () => {
  const Form = withPaymentSession(() => null);
  start.mockImplementation((_info, { signal }) => {
    return new Promise((_resolve, reject) => signal.addEventListener("abort", reject));
  });
  const { store } = renderInApp(<Form />);
  await act(async () => void store.dispatch(saveGatewayInformation({ sessionId: "A" })));
  expect(screen.queryByRole("alertdialog")).toBeNull();
  start.mockRejectedValue(new Error("Not the script that is known"));
  await act(async () => void store.dispatch(saveGatewayInformation({ sessionId: "B" })));
  expect(screen.getByRole("alertdialog").textContent).toContain("can not be completed");
});

test.each([true, false])("shows the session expiry alert unless a payment is running (running: %s)", (isPaying) => {
  const onEnd = vi.fn();
  renderInApp(<SessionCountdown timeS={0} action={() => {}} onEnd={onEnd} isPaying={isPaying} />);
  expect(!screen.queryByRole("alertdialog")).toBe(isPaying);
  expect(onEnd).toHaveBeenCalledOnce();
});

test("submits a corrected card only after the gateway has confirmed the correction", () => {
  vi.useFakeTimers();
  const submit = vi.fn();
  const updateSessionFromForm = vi.fn();
  vi.stubGlobal("PaymentSession", { updateSessionFromForm });
  const store = configureStore({
    reducer: (errors = 0, { type }) => errors + Number(type === openErrorToastMessage.type),
  });
  const { result, rerender } = renderHook(({ isUpdating }) => useSubmitAfterCardUpdate(isUpdating, submit), {
    initialProps: { isUpdating: true },
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const getOutcome = () => [result.current.isHeldBack, submit.mock.calls, store.getState()];
  act(() => result.current.submit("old address"));
  expect(getOutcome()).toEqual([true, [], 0]);
  act(() => void vi.advanceTimersByTime(60_000));
  expect(getOutcome()).toEqual([false, [], 1]);
  // The card must be sent to the gateway again, or the next attempt would fail, too.
  expect(updateSessionFromForm).toHaveBeenCalledOnce();

  act(() => result.current.submit("billing address"));
  rerender({ isUpdating: false });
  expect(getOutcome()).toEqual([false, [["billing address"]], 1]);
  vi.useRealTimers();
});
