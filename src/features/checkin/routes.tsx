import { Navigate, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const CheckinArea = lazyScreen(() => import("./screens/CheckinArea"), "CheckinArea");
const CheckinOverviewPage = lazyScreen(() => import("./screens/CheckinOverviewPage"), "CheckinOverviewPage");
const SelectGuestPage = lazyScreen(() => import("./screens/SelectGuestPage"), "SelectGuestPage");
const StepArea = lazyScreen(() => import("./screens/StepArea"), "StepArea");
const CruiseContractStep = lazyScreen(() => import("./screens/CruiseContractStep"), "CruiseContractStep");
const GuestInformationStep = lazyScreen(
  () => import("./guestInformation/GuestInformationStep"),
  "GuestInformationStep",
);
const FlightDetailsStep = lazyScreen(() => import("./flights/FlightDetailsStep"), "FlightDetailsStep");
const EmergencyContactStep = lazyScreen(
  () => import("./emergencyContact/EmergencyContactStep"),
  "EmergencyContactStep",
);
const HealthQuestionnairePage = lazyScreen(() => import("./health/HealthQuestionnairePage"), "HealthQuestionnairePage");
const SecurityPhotoPage = lazyScreen(() => import("./securityPhoto/SecurityPhotoPage"), "SecurityPhotoPage");

/** One guest's steps, each with the pages below it. A path that names none shows no step. */
const steps = (
  <>
    <Route path="cruiseContract/*" element={<CruiseContractStep />} />
    <Route path="guestInformation/*" element={<GuestInformationStep />} />
    <Route path="flightDetails/*" element={<FlightDetailsStep />} />
    <Route path="emergencyContact/*" element={<EmergencyContactStep />} />
    <Route path="*" element={null} />
  </>
);

export const accountRoutes = () => (
  <Route
    path="securityPhoto"
    element={
      <AuthenticatedRoute>
        <SecurityPhotoPage />
      </AuthenticatedRoute>
    }
  />
);

export const routes = ({ flags }: RouteConditions) => (
  <>
    <Route path="/healthQuestionnaire" element={<HealthQuestionnairePage />} />
    {flags.ONLINE_CHECKIN && (
      <Route
        path="/checkin"
        element={
          <AuthenticatedRoute>
            <CheckinArea />
          </AuthenticatedRoute>
        }
      >
        <Route index element={<Navigate to="/checkin/overview" replace />} />
        <Route path="overview/*" element={<CheckinOverviewPage />} />
        <Route path="select/*" element={<SelectGuestPage />} />
        <Route path=":guestIndex" element={<StepArea />}>
          {steps}
        </Route>
      </Route>
    )}
  </>
);
