import { Navigate, Outlet, Route, useLocation } from "react-router";
import { roleCrewAdmin, roleCrewGuestServices, roleCrewInternet, roleCrewIt } from "#core/constants";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { CrewRoute } from "#ui/guards/CrewRoute";
import { ShipAwareRoute } from "#ui/guards/ShipAwareRoute";
import { UnauthenticatedRoute } from "#ui/guards/UnauthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { LandingPage } from "./signIn/LandingPage";

export const AccountArea = lazyScreen(() => import("./account/AccountArea"), "AccountArea");
const LoginPage = lazyScreen(() => import("./signIn/LoginPage"), "LoginPage");
const SimpleLoginPage = lazyScreen(() => import("./keycard/SimpleLoginPage"), "SimpleLoginPage");
const LogoutPage = lazyScreen(() => import("./signIn/LogoutPage"), "LogoutPage");

const ProfileRoute = lazyScreen(() => import("./profile/ProfileRoute"), "ProfileRoute");
const MissingBookingPage = lazyScreen(() => import("./missingBooking/MissingBookingPage"), "MissingBookingPage");
const ConnectMissingBookingPage = lazyScreen(
  () => import("./missingBooking/ConnectMissingBookingPage"),
  "ConnectMissingBookingPage",
);

const RegistrationPage = lazyScreen(() => import("./registration/RegistrationPage"), "RegistrationPage");
const KeycardRegistrationEntry = lazyScreen(
  () => import("./registration/KeycardRegistrationEntry"),
  "KeycardRegistrationEntry",
);
const TermsOfUsePage = lazyScreen(() => import("./registration/TermsOfUsePage"), "TermsOfUsePage");

const ForgotPasswordEmailPage = lazyScreen(
  () => import("./passwordRecovery/ForgotPasswordEmailPage"),
  "ForgotPasswordEmailPage",
);
const ResetOptionsPage = lazyScreen(() => import("./passwordRecovery/ResetOptionsPage"), "ResetOptionsPage");
const SecurityQuestionsPage = lazyScreen(
  () => import("./passwordRecovery/SecurityQuestionsPage"),
  "SecurityQuestionsPage",
);
const RequestReceivedPage = lazyScreen(() => import("./passwordRecovery/RequestReceivedPage"), "RequestReceivedPage");
const ResetCodePage = lazyScreen(() => import("./passwordRecovery/ResetCodePage"), "ResetCodePage");
const ResetPasswordPage = lazyScreen(() => import("./passwordRecovery/ResetPasswordPage"), "ResetPasswordPage");
const ResetPasswordSuccessPage = lazyScreen(
  () => import("./passwordRecovery/ResetPasswordSuccessPage"),
  "ResetPasswordSuccessPage",
);

const CrewLanding = lazyScreen(() => import("./crew/CrewLanding"), "CrewLanding");
const CrewGuestPasswordReset = lazyScreen(() => import("./crew/CrewGuestPasswordReset"), "CrewGuestPasswordReset");
const PASSWORD_RESET_ROLES = [roleCrewAdmin, roleCrewInternet, roleCrewGuestServices, roleCrewIt];

/** Redirects to the key card scan. Keeps the location's state, which contains the page that the guest came from. */
function KeycardScanRedirect() {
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
      <Route index element={<KeycardScanRedirect />} />
      <Route path="*" element={<KeycardScanRedirect />} />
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
          <CrewRoute roles={PASSWORD_RESET_ROLES}>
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
