import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { initialState } from "#state/initialState";
import { guidedFeatureActions, guidedFeaturesReducer } from "#state/slices/guidedFeatures";
import type { ContentPage } from "#state/types/content";
import { LocaleProvider } from "#ui/LocaleProvider";
import { GuidedFeatureModal } from "./GuidedFeatureModal";
// Load this chunk in advance, or the test could time out on a busy machine.
import "./GuidedFeatureStepper";

const { guidedFeatureSetActive } = guidedFeatureActions.activeActions;

afterEach(cleanup);

test("starts with the first page if another guide opens while the guest is reading one", async () => {
  vi.stubGlobal("matchMedia", () => new EventTarget());
  // The test environment can't scroll.
  Element.prototype.scrollTo = () => {};
  const pages = ["one", "two"].map((id): ContentPage => ({ id, root: "ship", template: "Guide", headline: id }));
  const createGuide = (id: string) => ({
    id,
    name: id,
    path: "",
    root: "ship",
    pages: pages.map((page) => ({ pageKey: page.id, template: "Guide" })),
  });
  const { app } = initialState;
  const features = { wifi: createGuide("wifi"), tour: createGuide("tour") };
  const start = {
    ...initialState,
    app: {
      ...app,
      guidedFeatures: { ...app.guidedFeatures, features },
      pageCollection: Object.fromEntries(pages.map((page) => [page.id, page])),
    },
  };
  const store = configureStore({
    reducer: (state = start, action: UnknownAction) => ({
      ...state,
      app: { ...state.app, guidedFeatures: guidedFeaturesReducer(state.app.guidedFeatures, action) },
    }),
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter>
          <GuidedFeatureModal />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  act(() => void store.dispatch(guidedFeatureSetActive("wifi")));
  fireEvent.click(await screen.findByRole("button", { name: "next" }));
  expect(screen.queryByRole("button", { name: "next" })).toBeNull();
  act(() => void store.dispatch(guidedFeatureSetActive("tour")));
  expect(screen.getByRole("button", { name: "next" })).toBeTruthy();
});
