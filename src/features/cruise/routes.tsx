import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { HomeRoute } from "./screens/HomeRoute";

const BookingsRoute = lazyScreen(() => import("./screens/BookingsRoute"), "BookingsRoute");

export const routes = (_conditions: RouteConditions) => <Route path="/" element={<HomeRoute />} />;

export const accountRoutes = (_conditions: RouteConditions) => <Route path="bookings" element={<BookingsRoute />} />;
