import { Navigate, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const CheckinArea = lazyScreen(() => import("./screens/CheckinArea"), "CheckinArea");
const HealthQuestionnairePage = lazyScreen(() => import("./health/HealthQuestionnairePage"), "HealthQuestionnairePage");
const SecurityPhotoPage = lazyScreen(() => import("./securityPhoto/SecurityPhotoPage"), "SecurityPhotoPage");
const StepArea = lazyScreen(() => import("./screens/StepArea"), "StepArea");

/** One guest's steps, each with the pages below it. A path that names none shows no step. */
const steps = (
  <>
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
        <Route index element={<Navigate to="/" replace />} />
        <Route path="select/*" element={<Navigate to="/" replace />} />
        <Route path=":guestIndex" element={<StepArea />}>
          {steps}
        </Route>
      </Route>
    )}
  </>
);
