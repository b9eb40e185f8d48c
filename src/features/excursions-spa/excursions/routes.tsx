import type { RouteConditions } from "#ui/navigation/RouteConditions";

export const routes = (_conditions: RouteConditions) => null;
