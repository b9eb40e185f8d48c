import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { crewRoutes, routes as excursionRoutes } from "./excursions/routes";
import { routes as spaRoutes } from "./spa/routes";

export { crewRoutes };

export const routes = (conditions: RouteConditions) => (
  <>
    {excursionRoutes(conditions)}
    {spaRoutes()}
  </>
);
