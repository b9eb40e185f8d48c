import { configureStore } from "@reduxjs/toolkit";
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, expect, test } from "vitest";
import type { NetworkState } from "#core/states";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { MenuItem } from "#state/types/venues";
import { LocaleProvider } from "#ui/LocaleProvider";
import { toBasketItemWithDefaults } from "./basket";
import { VenueMenuPage } from "./VenueMenuPage";

afterEach(cleanup);

const CurrentPath = () => <p>{useLocation().pathname}</p>;

test.each<[string, NetworkState, path: string]>([
  ["the order on the ship's network", "SHIP", "/content/quillmar/venues/BAR/order"],
  ["the order without a connection", "OFFLINE", "/content/quillmar/venues/BAR/order"],
  ["the instructions for joining the ship's Wi-Fi ashore", "CLOUD", "/atYourService"],
])('"View Cart" opens %s', (_title, network, path) => {
  const { account, app, ship } = initialState;
  const guest = {
    userID: "7",
    firstName: "Ada",
    lastName: "Lind",
    estimatedEmbarkationDate: "2026-05-10",
    estimatedDisembarkationDate: "2026-05-17",
  };
  const tea: MenuItem = { id: "tea", name: "Tea", price: 3, active: true };
  const venue = { id: "BAR", name: "Bar", active: true, logo: {}, menus: [{ id: "all", items: [tea] }] };
  const state: RootState = {
    ...initialState,
    account: {
      ...account,
      hasConnectedToShip: true,
      user: { ...account.user, token: "T", principal: "7", party: [guest] },
    },
    app: {
      ...app,
      network,
      ordering: {
        ...app.ordering,
        venues: { BAR: venue },
        guestOrder: { BAR: { tea: { ...toBasketItemWithDefaults(tea), addedToOrder: true } } },
      },
    },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <LocaleProvider>
        <MemoryRouter initialEntries={["/content/quillmar/venues/BAR"]}>
          <Routes>
            <Route path="/content/:root/venues/:venueId" element={<VenueMenuPage />} />
            <Route path="*" element={<CurrentPath />} />
          </Routes>
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  fireEvent.click(screen.getByRole("button", { name: "View Cart (1)" }));
  expect(screen.queryByText(path)).not.toBeNull();
});
