import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { initialState } from "#state/initialState";
import { AppFrame } from "./AppFrame";

vi.mock("../routes/AppRoutes", () => ({ AppRoutes: () => null }));
vi.mock("./header/AppHeader", () => ({ AppHeader: () => null }));
vi.mock("./footer/AppFooter", () => ({ AppFooter: () => null }));

afterEach(cleanup);

test("loads the dialogs again when the connection is restored", async () => {
  const failToLoad = vi.fn(() => {
    throw new TypeError("Failed to fetch");
  });
  vi.doMock("./FrameOverlays", failToLoad);
  const store = configureStore({
    reducer: (state = initialState, { type }) =>
      type === "connected" ? { ...state, app: { ...state.app, network: "CLOUD" as const } } : state,
  });
  render(
    <Provider store={store}>
      <MemoryRouter>
        <AppFrame history={{ listen: () => () => {} } as never} />
      </MemoryRouter>
    </Provider>,
  );
  await vi.waitFor(() => expect(failToLoad).toHaveBeenCalled());

  vi.resetModules();
  vi.doMock("./FrameOverlays", () => ({ FrameOverlays: () => "Dialogs" }));
  act(() => void store.dispatch({ type: "connected" }));
  await screen.findByText("Dialogs");
});
