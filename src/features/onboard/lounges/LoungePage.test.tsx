import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { LoungePage } from "./LoungePage";
import { loungesActions } from "./reducers";

afterEach(cleanup);

test("loads a missing lounge when the page opens, and again when the app is back online", () => {
  const dispatched: string[] = [];
  const offline: RootState = { ...initialState, app: { ...initialState.app, network: "OFFLINE" } };
  const store = configureStore({
    reducer: (state: RootState = offline, action) => {
      dispatched.push(action.type);
      return updateNetworkState.match(action) ? { ...state, app: { ...state.app, network: action.payload } } : state;
    },
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter initialEntries={["/lantern"]}>
          <Routes>
            <Route path="/:loungeId" element={<LoungePage />} />
          </Routes>
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  const countRequests = () => dispatched.filter((type) => type === loungesActions.fetchLoungesAction.type).length;
  expect(countRequests()).toBe(1);
  act(() => void store.dispatch(updateNetworkState("CLOUD")));
  expect(countRequests()).toBe(2);
});
