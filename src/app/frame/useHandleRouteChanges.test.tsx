import { configureStore } from "@reduxjs/toolkit";
import { renderHook } from "@testing-library/react";
import { createMemoryHistory } from "history";
import { useEffect } from "react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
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

test("scrolls to the top after going back to a page that was opened with `ignoreScrollToTop`", () => {
  const history = createMemoryHistory({ initialEntries: ["/shorex/1/book"] }) as unknown as AppHistory;
  const store = configureStore({ reducer: () => null });
  renderHook(() => useHandleRouteChanges(history), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const scrollTo = vi.fn();
  document.body.append(Object.assign(document.createElement("div"), { id: "scroll-container", scrollTo }));
  history.replace("/shorex/2/book", { ignoreScrollToTop: true });
  expect(scrollTo).not.toHaveBeenCalled();
  history.push("/purchase");
  history.back();
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
