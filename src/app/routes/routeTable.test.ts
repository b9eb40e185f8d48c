import { createRoutesFromElements, matchRoutes } from "react-router";
import { expect, test } from "vitest";
import { getRoutePaths } from "../../../tests/journeys/paths";
import { buildRoutes } from "./AppRoutes";

test.each([
  ["/", "/"],
  ["/Login", "/login/*"],
  ["/landing/anything", "/landing/*"],
  ["/account/Bookings/missing", "bookings/missing"],
  ["/accounts", "*"],
  ["/content/ship/pages/dining", "pages/:id"],
])("matches the path %s to the route %s", (address, path) => {
  const routes = createRoutesFromElements(buildRoutes({ flags: {} }));
  expect(matchRoutes(routes, address)?.at(-1)?.route.path).toBe(path);
});

test("every route parameter has a sample value for the browser tests", () => {
  const flags = new Proxy({}, { get: () => true });
  expect(getRoutePaths(createRoutesFromElements(buildRoutes({ flags })))).toContain("/account/statement");
});
