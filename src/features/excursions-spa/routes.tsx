import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { routes as excursionRoutes } from "./excursions/routes";
import { routes as spaRoutes } from "./spa/routes";

export const routes = (conditions: RouteConditions) => (
  <>
    {excursionRoutes(conditions)}
    {spaRoutes()}
  </>
);
