import { Route } from "react-router";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const FleetMapPage = lazyScreen(() => import("./map/FleetMapPage"), "FleetMapPage");
const DeckPlansPage = lazyScreen(() => import("./deckPlans/DeckPlansPage"), "DeckPlansPage");
const IaatoDocumentsPage = lazyScreen(() => import("./iaatoDocuments/IaatoDocumentsPage"), "IaatoDocumentsPage");
const IaatoDocumentPage = lazyScreen(() => import("./iaatoDocuments/IaatoDocumentPage"), "IaatoDocumentPage");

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
