import { configureStore } from "@reduxjs/toolkit";
import { render } from "@testing-library/react";
import { createMemoryHistory } from "history";
import { useEffect } from "react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import type { AppHistory } from "../router";
import { useRouteChanges } from "./useRouteChanges";

test("a page that leads on as soon as it is shown is told of like any other", () => {
  const history = createMemoryHistory() as unknown as AppHistory;
  const store = configureStore({
    reducer: (paths: string[] = [], { location }: { type: string; location?: { pathname: string } }) =>
      location ? [...paths, location.pathname] : paths,
  });
  const Page = () => {
    useEffect(() => history.replace("/spa"), []);
    return null;
  };
  const Frame = () => {
    useRouteChanges(history);
    return <Page />;
  };
  render(
    <Provider store={store}>
      <Frame />
    </Provider>,
  );
  expect(store.getState()).toEqual(["/spa"]);
});
