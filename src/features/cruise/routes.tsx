import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { HomePageV2 } from "./screens/HomePageV2";

const BookingsRoute = lazyScreen(() => import("./screens/BookingsRoute"), "BookingsRoute");

export const routes = (_conditions: RouteConditions) => <Route path="/" element={<HomePageV2 />} />;

export const accountRoutes = (_conditions: RouteConditions) => <Route path="bookings" element={<BookingsRoute />} />;
