import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";

const HealthQuestionnairePage = lazyScreen(() => import("./health/HealthQuestionnairePage"), "HealthQuestionnairePage");
const SecurityPhotoPage = lazyScreen(() => import("./securityPhoto/SecurityPhotoPage"), "SecurityPhotoPage");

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

export const routes = () => <Route path="/healthQuestionnaire" element={<HealthQuestionnairePage />} />;
