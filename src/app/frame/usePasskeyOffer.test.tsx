import { configureStore } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { usePasskeyOffer } from "./usePasskeyOffer";

const signedIn: RootState = {
  ...initialState,
  app: { ...initialState.app, featureFlags: { OWNID: true } },
  account: {
    ...initialState.account,
    user: { ...initialState.account.user, token: "t" },
    ownid: { ...initialState.account.ownid, postLoginEnrollment: { email: "ada@example.com", token: "e" } },
  },
};

const enrollCredential = vi.fn(async () => ({}));
window.ownid = { init: vi.fn(), renderWidget: vi.fn(), rerenderWidget: vi.fn(), enrollCredential };

test.each([
  ["if the guest is still signed in", signedIn, 1],
  ["but not if the guest signs out before the passkey client has loaded", initialState, 0],
])("offers a passkey after a password sign-in, %s", async (_, next, times) => {
  enrollCredential.mockClear();
  const reducer = (state = signedIn, action: { type: string; next?: RootState }) => action.next ?? state;
  const store = configureStore({ reducer });
  const { unmount } = renderHook(usePasskeyOffer, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => void store.dispatch({ type: "next", next }));
  expect(enrollCredential).toHaveBeenCalledTimes(times);
  unmount();
});
