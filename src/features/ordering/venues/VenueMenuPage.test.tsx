import { fireEvent, screen } from "@testing-library/react";
import { Route, Routes, useLocation } from "react-router";
import { expect, test } from "vitest";
import type { NetworkState } from "#core/states";
import type { MenuItem } from "#state/types/venues";
import { renderScreen } from "#ui/renderScreen";
import { toBasketItemWithDefaults } from "./basket";
import { VenueMenuPage } from "./VenueMenuPage";

const CurrentPath = () => <p>{useLocation().pathname}</p>;

test.each<[string, NetworkState, path: string]>([
  ["the order if the device is on the ship's network", "SHIP", "/content/quillmar/venues/BAR/order"],
  ["the order if there is no connection", "OFFLINE", "/content/quillmar/venues/BAR/order"],
  ["the page about the ship's Wi-Fi if the guest is ashore", "CLOUD", "/atYourService"],
])('"View Cart" opens %s', (_title, network, path) => {
  const guest = { userID: "7", estimatedEmbarkationDate: "2026-05-10", estimatedDisembarkationDate: "2026-05-17" };
  const tea: MenuItem = { id: "tea", name: "Tea", price: 3, active: true };
  const venue = { id: "BAR", name: "Bar", active: true, logo: {}, menus: [{ id: "all", items: [tea] }] };
  renderScreen(
    <Routes>
      <Route path="/content/:root/venues/:venueId" element={<VenueMenuPage />} />
      <Route path="*" element={<CurrentPath />} />
    </Routes>,
    {
      account: { hasConnectedToShip: true, user: { token: "T", principal: "7", party: [guest] } },
      app: {
        network,
        ordering: {
          venues: { BAR: venue },
          guestOrder: { BAR: { tea: { ...toBasketItemWithDefaults(tea), addedToOrder: true } } },
        },
      },
      ship: { time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
    },
    { location: "/content/quillmar/venues/BAR" },
  );
  fireEvent.click(screen.getByRole("button", { name: "View Cart (1)" }));
  expect(screen.queryByText(path)).not.toBeNull();
});
