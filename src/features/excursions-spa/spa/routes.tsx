import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";

const SpaCataloguePage = lazyScreen(() => import("./screens/SpaCataloguePage"), "SpaCataloguePage");
const SpaServiceGroupPage = lazyScreen(() => import("./screens/SpaServiceGroupPage"), "SpaServiceGroupPage");
const SpaTreatmentDetailPage = lazyScreen(() => import("./screens/SpaTreatmentDetailPage"), "SpaTreatmentDetailPage");
const SpaBookingPage = lazyScreen(() => import("./screens/SpaBookingPage"), "SpaBookingPage");
const SpaWellnessMenuPage = lazyScreen(() => import("./screens/SpaWellnessMenuPage"), "SpaWellnessMenuPage");

export const routes = () => (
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
