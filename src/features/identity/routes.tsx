import { Navigate, Outlet, Route, useLocation } from "react-router";
import { roleCrewAdmin, roleCrewGuestServices, roleCrewInternet, roleCrewIt } from "#core/constants";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { CrewRoute } from "#ui/guards/CrewRoute";
import { ShipAwareRoute } from "#ui/guards/ShipAwareRoute";
import { UnauthenticatedRoute } from "#ui/guards/UnauthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { LandingPage } from "./screens/LandingPage";

export const AccountArea = lazyScreen(() => import("./screens/AccountArea"), "AccountArea");
const LoginPage = lazyScreen(() => import("./screens/LoginPage"), "LoginPage");
const SimpleLoginPage = lazyScreen(() => import("./screens/SimpleLoginPage"), "SimpleLoginPage");
const LogoutPage = lazyScreen(() => import("./screens/LogoutPage"), "LogoutPage");

const ProfileRoute = lazyScreen(() => import("./screens/ProfileRoute"), "ProfileRoute");
const MissingBookingPage = lazyScreen(() => import("./screens/MissingBookingPage"), "MissingBookingPage");
const ConnectMissingBookingPage = lazyScreen(
  () => import("./screens/ConnectMissingBookingPage"),
  "ConnectMissingBookingPage",
);

const RegistrationPage = lazyScreen(() => import("./screens/RegistrationPage"), "RegistrationPage");
const KeycardRegistrationEntry = lazyScreen(
  () => import("./screens/KeycardRegistrationEntry"),
  "KeycardRegistrationEntry",
);
const TermsOfUsePage = lazyScreen(() => import("./screens/TermsOfUsePage"), "TermsOfUsePage");

const ForgotPasswordEmailPage = lazyScreen(
  () => import("./screens/ForgotPasswordEmailPage"),
  "ForgotPasswordEmailPage",
);
const ResetOptionsPage = lazyScreen(() => import("./screens/ResetOptionsPage"), "ResetOptionsPage");
const SecurityQuestionsPage = lazyScreen(() => import("./screens/SecurityQuestionsPage"), "SecurityQuestionsPage");
const RequestReceivedPage = lazyScreen(() => import("./screens/RequestReceivedPage"), "RequestReceivedPage");
const ResetCodePage = lazyScreen(() => import("./screens/ResetCodePage"), "ResetCodePage");
const ResetPasswordPage = lazyScreen(() => import("./screens/ResetPasswordPage"), "ResetPasswordPage");
const ResetPasswordSuccessPage = lazyScreen(
  () => import("./screens/ResetPasswordSuccessPage"),
  "ResetPasswordSuccessPage",
);

const CrewLanding = lazyScreen(() => import("./screens/CrewLanding"), "CrewLanding");
const CrewGuestPasswordReset = lazyScreen(() => import("./screens/CrewGuestPasswordReset"), "CrewGuestPasswordReset");
const MAY_RESET_PASSWORDS = [roleCrewAdmin, roleCrewInternet, roleCrewGuestServices, roleCrewIt];

/** Keeps the location's state, which says where the guest came from. */
function ToKeycardScan() {
  const { search, state } = useLocation();
  return <Navigate to={{ pathname: "/login/simple/scan", search }} state={state} replace />;
}

export const accountRoutes = (_conditions: RouteConditions) => (
  <>
    <Route path="profile" element={<ProfileRoute />} />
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
  </>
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
    <Route
      path="/login/simple"
      element={
        <UnauthenticatedRoute>
          <Outlet />
        </UnauthenticatedRoute>
      }
    >
      <Route path="scan" element={<SimpleLoginPage step="scan" />} />
      <Route path="verify" element={<SimpleLoginPage step="verify" />} />
      <Route index element={<ToKeycardScan />} />
      <Route path="*" element={<ToKeycardScan />} />
    </Route>
    <Route path="/registration/onboard/step/:step" element={<RegistrationPage />} />
    <Route
      path="/registration/step/:step"
      element={<ShipAwareRoute onShip={<KeycardRegistrationEntry />} offShip={<RegistrationPage />} />}
    />
    <Route path="/termsOfUse" element={<TermsOfUsePage />} />
    <Route path="/forgotPassword">
      <Route index element={<Navigate to="email" replace />} />
      <Route path="email" element={<ForgotPasswordEmailPage />} />
      <Route path="resetOptions" element={<ResetOptionsPage />} />
      <Route path="questions" element={<SecurityQuestionsPage />} />
      <Route path="requestReceived" element={<RequestReceivedPage />} />
      <Route path="resetCode" element={<ResetCodePage />} />
      <Route path="reset" element={<ResetPasswordPage />} />
      <Route path="success" element={<ResetPasswordSuccessPage />} />
    </Route>
    <Route
      path="/crew"
      element={
        <CrewRoute>
          <Outlet />
        </CrewRoute>
      }
    >
      <Route
        path="password-reset"
        element={
          <CrewRoute roles={MAY_RESET_PASSWORDS}>
            <CrewGuestPasswordReset />
          </CrewRoute>
        }
      />
      <Route index element={<CrewLanding />} />
      <Route path="*" element={<CrewLanding />} />
    </Route>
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
