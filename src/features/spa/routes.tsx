import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const SpaCataloguePage = lazyScreen(() => import("./catalogue/SpaCataloguePage"), "SpaCataloguePage");
const SpaServiceGroupPage = lazyScreen(() => import("./catalogue/SpaServiceGroupPage"), "SpaServiceGroupPage");
const SpaTreatmentDetailPage = lazyScreen(() => import("./catalogue/SpaTreatmentDetailPage"), "SpaTreatmentDetailPage");
const SpaBookingPage = lazyScreen(() => import("./booking/SpaBookingPage"), "SpaBookingPage");
const SpaWellnessMenuPage = lazyScreen(() => import("./catalogue/SpaWellnessMenuPage"), "SpaWellnessMenuPage");

export const routes = (_conditions: RouteConditions) => (
  <>
    <Route path="/spa" element={<SpaCataloguePage />} />
    <Route path="/spa/zenhara/services/menu" element={<SpaWellnessMenuPage />} />
    <Route path="/spa/:serviceGroup" element={<SpaServiceGroupPage />} />
    <Route path="/spa/:serviceGroup/:treatmentID" element={<SpaTreatmentDetailPage />} />
    <Route
      path="/spa/:serviceGroup/:treatmentID/book"
      element={
        <AuthenticatedRoute>
          <SpaBookingPage />
        </AuthenticatedRoute>
      }
    />
  </>
);
