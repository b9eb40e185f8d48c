import { configureStore } from "@reduxjs/toolkit";
import { renderHook } from "@testing-library/react";
import { createMemoryHistory } from "history";
import { useEffect } from "react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import type { AppHistory } from "../store/router";
import { useHandleRouteChanges } from "./useHandleRouteChanges";

test("dispatches the new location even if a page redirects immediately", () => {
  const history = createMemoryHistory() as unknown as AppHistory;
  const store = configureStore({
    reducer: (paths: string[] = [], { location }: { type: string; location?: { pathname: string } }) =>
      location ? [...paths, location.pathname] : paths,
  });
  const pageInFrame = () => {
    useEffect(() => history.replace("/spa"), []);
    useHandleRouteChanges(history);
  };
  renderHook(pageInFrame, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  expect(store.getState()).toEqual(["/spa"]);
});
