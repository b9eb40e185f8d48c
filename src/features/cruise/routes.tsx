import { Route } from "react-router";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { HomeRoute } from "./home/HomeRoute";

const BookingsRoute = lazyScreen(() => import("./bookings/BookingsRoute"), "BookingsRoute");

export const routes = (_conditions: RouteConditions) => <Route path="/" element={<HomeRoute />} />;

export const accountRoutes = (_conditions: RouteConditions) => <Route path="bookings" element={<BookingsRoute />} />;
