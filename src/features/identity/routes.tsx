import { Route } from "react-router";
import { UnauthenticatedRoute } from "#ui/guards/UnauthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { LandingPage } from "./screens/LandingPage";

const LoginPage = lazyScreen(() => import("./screens/LoginPage"), "LoginPage");
const LogoutPage = lazyScreen(() => import("./screens/LogoutPage"), "LogoutPage");

export const MissingBookingPage = lazyScreen(() => import("./screens/MissingBookingPage"), "MissingBookingPage");
export const ConnectMissingBookingPage = lazyScreen(
  () => import("./screens/ConnectMissingBookingPage"),
  "ConnectMissingBookingPage",
);

export const identityRoutes = (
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
