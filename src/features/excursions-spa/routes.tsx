import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { routes as excursionRoutes } from "./excursions/routes";

export const routes = (conditions: RouteConditions) => <>{excursionRoutes(conditions)}</>;
