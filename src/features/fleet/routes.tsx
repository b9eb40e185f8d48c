import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const FleetMapPage = lazyScreen(() => import("./screens/FleetMapPage"), "FleetMapPage");
const DeckPlansPage = lazyScreen(() => import("./screens/DeckPlansPage"), "DeckPlansPage");
const IaatoDocumentsPage = lazyScreen(() => import("./screens/IaatoDocumentsPage"), "IaatoDocumentsPage");
const IaatoDocumentPage = lazyScreen(() => import("./screens/IaatoDocumentPage"), "IaatoDocumentPage");

export const routes = ({ flags }: RouteConditions) => (
  <>
    {flags.CRUISE_MAP && <Route path="/map/*" element={<FleetMapPage />} />}
    <Route path="/deckplans/*" element={<DeckPlansPage />} />
    {flags.IAATO && (
      <Route path="/tundrel">
        <Route index element={<IaatoDocumentsPage />} />
        <Route path=":id" element={<IaatoDocumentPage />} />
      </Route>
    )}
  </>
);
