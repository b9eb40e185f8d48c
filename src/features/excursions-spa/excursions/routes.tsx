import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const ShorexCatalogueRoot = lazyScreen(() => import("./screens/ShorexCatalogueRoot"), "ShorexCatalogueRoot");
const DepartureDetailsPage = lazyScreen(() => import("./screens/DepartureDetailsPage"), "DepartureDetailsPage");

export const routes = (_conditions: RouteConditions) => (
  <Route path="/shorex">
    <Route index element={<ShorexCatalogueRoot />} />
    <Route path=":departureID" element={<DepartureDetailsPage />} />
    <Route path="*" element={<ShorexCatalogueRoot />} />
  </Route>
);
