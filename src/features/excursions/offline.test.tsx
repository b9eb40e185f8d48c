import { Route, Routes } from "react-router";
import { expect, test, vi } from "vitest";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { getShorexByDepartureId } from "./actions";
import { ShorexCatalogueRoot } from "./catalogue/ShorexCatalogueRoot";
import { DepartureDetailsPage } from "./details/DepartureDetailsPage";

vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));

test.each([
  ["the days of the catalogue", ShorexCatalogueRoot, getPreCruiseItineraryAction()],
  // Without `force`, the throttle would drop the second search.
  ["a missing excursion", DepartureDetailsPage, { ...getShorexByDepartureId("417031"), force: true }],
])("loads %s when the page opens, and again when the app is back online", (_title, Page, request) => {
  const { actions, dispatch } = renderScreen(
    <Routes>
      <Route path="/shorex/:departureID" element={<Page />} />
    </Routes>,
    { account: { user: { token: "T" } }, app: { network: "OFFLINE" } },
    { location: "/shorex/417031" },
  );
  const getRequests = () => actions.filter(({ type }) => type === request.type);
  expect(getRequests()).toEqual([request]);
  dispatch(updateNetworkState("CLOUD"));
  expect(getRequests()).toEqual([request, request]);
});
