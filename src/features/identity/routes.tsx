import { Outlet, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { UnauthenticatedRoute } from "#ui/guards/UnauthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { LandingPage } from "./screens/LandingPage";

export const AccountArea = lazyScreen(() => import("./screens/AccountArea"), "AccountArea");
const LoginPage = lazyScreen(() => import("./screens/LoginPage"), "LoginPage");
const LogoutPage = lazyScreen(() => import("./screens/LogoutPage"), "LogoutPage");

const MissingBookingPage = lazyScreen(() => import("./screens/MissingBookingPage"), "MissingBookingPage");
const ConnectMissingBookingPage = lazyScreen(
  () => import("./screens/ConnectMissingBookingPage"),
  "ConnectMissingBookingPage",
);

export const accountRoutes = (_conditions: RouteConditions) => (
  <Route
    element={
      <AuthenticatedRoute>
        <Outlet />
      </AuthenticatedRoute>
    }
  >
    <Route path="bookings/missing" element={<MissingBookingPage />} />
    <Route path="bookings/missing/connect" element={<ConnectMissingBookingPage />} />
  </Route>
);

export const routes = (_conditions: RouteConditions) => (
  <>
    <Route
      path="/login/*"
      element={
        <UnauthenticatedRoute simpleAuthCanAccess>
          <LoginPage />
        </UnauthenticatedRoute>
      }
    />
    <Route path="/logout/*" element={<LogoutPage />} />
    <Route
      path="/landing/*"
      element={
        <UnauthenticatedRoute simpleAuthCanAccess>
          <LandingPage />
        </UnauthenticatedRoute>
      }
    />
  </>
);
