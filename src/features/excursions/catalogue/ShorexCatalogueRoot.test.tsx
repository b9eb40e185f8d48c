import { expect, test, vi } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { refreshShorexByDate } from "../actions";
import { ShorexCatalogueRoot } from "./ShorexCatalogueRoot";

test("doesn't load the day's excursions again when the connection is lost", () => {
  vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));
  // This guest is on board, but has only booked a later voyage. Offline, the app thinks that the guest is at home.
  const { actions, dispatch } = renderScreen(<ShorexCatalogueRoot />, {
    account: { cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401" }], user: { token: "T" } },
    app: { network: "SHIP" },
    cruise: { itinerary: [{ date: "2099-04-02" }] },
  });
  const countRequests = () => actions.filter(refreshShorexByDate.match).length;
  const count = countRequests();
  expect(count).toBeGreaterThan(0);
  dispatch(updateNetworkState("OFFLINE"));
  expect(countRequests()).toBe(count);
});
