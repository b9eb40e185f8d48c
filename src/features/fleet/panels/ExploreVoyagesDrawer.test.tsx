import { configureStore, Tuple } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { ExploreVoyagesDrawer } from "./ExploreVoyagesDrawer";

test("keeps the focus in the drawer when the guest selects a row and the drawer closes", () => {
  const store = configureStore({ reducer: () => initialState, middleware: () => new Tuple() });
  const renderDrawer = (isOpen: boolean) => (
    <Provider store={store}>
      <LocaleProvider>
        <ExploreVoyagesDrawer isOpen={isOpen} onChange={() => {}}>
          <button type="button">Sea otter</button>
        </ExploreVoyagesDrawer>
      </LocaleProvider>
    </Provider>
  );
  const { rerender } = render(renderDrawer(true));
  screen.getByText("Sea otter").focus();
  rerender(renderDrawer(false));
  expect(document.activeElement?.textContent).toBe("Explore Voyages");
});
