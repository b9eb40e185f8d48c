import { configureStore, Tuple } from "@reduxjs/toolkit";
import { expect, test } from "vitest";
import type { RootState } from "#state/RootState";
import { hideVisitedPages } from "./visitedPages";

const waitForNavigation = () => new Promise((resolve) => addEventListener("popstate", resolve, { once: true }));

async function createPageHistory() {
  const { createReduxHistory, routerMiddleware, routerReducer } = await import("./router");
  const store = configureStore({
    reducer: (state: { router?: RootState["router"] } = {}, action) => ({
      router: routerReducer(state.router, action),
    }),
    middleware: () => new Tuple(routerMiddleware),
    devTools: false,
  });
  return createReduxHistory(store);
}

test("hides pages that a previous guest visited before opening the app's URL again", async () => {
  history.replaceState({ idx: 4, usr: "a letter" }, "", "/inbox/M2");
  // The browser adds an entry without state for a URL that the guest types or opens from a bookmark.
  history.pushState(null, "", "/");
  const pageHistory = await createPageHistory();
  hideVisitedPages();
  pageHistory.push("/login");

  pageHistory.back();
  await waitForNavigation();
  expect(location.pathname).toBe("/");
  pageHistory.back();
  await waitForNavigation();
  expect(location.pathname).toBe("/landing");
  expect(history.state.usr).toBeUndefined();
});

test("adds a page to the history only once if the guest taps its link twice", async () => {
  const pageHistory = await createPageHistory();
  pageHistory.push("/spa");
  pageHistory.push("/dining?day=2");
  pageHistory.push("/dining?day=2");
  pageHistory.back();
  await waitForNavigation();
  expect(location.pathname).toBe("/spa");
});
