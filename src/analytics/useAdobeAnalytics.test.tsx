import { configureStore } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
// Import the reports here, because loading them in `beforeAll` could exceed its time limit.
import "./reports";
import { AdobeAnalyticsProvider } from "./AdobeAnalyticsProvider";
import { useAdobeAnalytics } from "./useAdobeAnalytics";
import { loadReports } from "./whenReportsLoaded";

type Tracking = ReturnType<typeof useAdobeAnalytics>;

function Screen({ onRender }: { onRender: (tracking: Tracking) => void }) {
  onRender(useAdobeAnalytics());
  return <p>Book</p>;
}

beforeAll(loadReports);
beforeEach(() => {
  window.adobeDataLayer = [];
});

test("sends the guest's current data to analytics without re-rendering the screen", () => {
  const reducer = (state: RootState = initialState, action: { type: string; state?: RootState }) =>
    action.state ?? state;
  const store = configureStore({ reducer });
  const onRender = vi.fn<(tracking: Tracking) => void>();
  render(
    <Provider store={store}>
      <AdobeAnalyticsProvider>
        <Screen onRender={onRender} />
      </AdobeAnalyticsProvider>
    </Provider>,
  );
  const { app, account } = initialState;
  const state = {
    ...initialState,
    app: { ...app, featureFlags: { ADOBE_ANALYTICS: true } },
    account: { ...account, user: { ...account.user, tollardId: "410" } },
  };
  act(() => void store.dispatch({ type: "signed in", state }));
  expect(onRender).toHaveBeenCalledOnce();
  const tracking = onRender.mock.calls[0]?.[0];
  tracking?.trackFormOpen("LOGIN");
  expect(window.adobeDataLayer).toMatchObject([
    { event: "form-open", form: { name: "LOGIN" }, user: { tollardID: ["410"] } },
  ]);

  // An error in a tag must not interrupt the screen.
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const push = vi.spyOn(window.adobeDataLayer ?? [], "push").mockImplementation(() => {
    throw new Error("Tag failed");
  });
  tracking?.trackFormOpen("LOGIN");
  expect(push).toHaveBeenCalledOnce();
  warn.mockRestore();
});

test("sends no analytics reports from a screen without a Redux store", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  expect(render(<Screen onRender={({ trackButtonClick }) => trackButtonClick("Book")} />).container.textContent).toBe(
    "Book",
  );
  expect(window.adobeDataLayer).toEqual([]);
  expect(warn).toHaveBeenCalledOnce();
});
