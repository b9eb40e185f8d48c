import type { ReactNode } from "react";
import { Outlet, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const ShorexCatalogueRoot = lazyScreen(() => import("./screens/ShorexCatalogueRoot"), "ShorexCatalogueRoot");
const DepartureDetailsPage = lazyScreen(() => import("./screens/DepartureDetailsPage"), "DepartureDetailsPage");
const ShorexBookNow = lazyScreen(() => import("./screens/ShorexBookNow"), "ShorexBookNow");
const ShorexBookingConfirmation = lazyScreen(
  () => import("./screens/ShorexBookingConfirmation"),
  "ShorexBookingConfirmation",
);
const ShorexCancellationForm = lazyScreen(() => import("./screens/ShorexCancellationForm"), "ShorexCancellationForm");
const ShorexRefundRoute = lazyScreen(() => import("./screens/ShorexRefundRoute"), "ShorexRefundRoute");
const ShorexSurveyPage = lazyScreen(() => import("./screens/ShorexSurveyPage"), "ShorexSurveyPage");

const CrewShorexListPage = lazyScreen(() => import("./screens/CrewShorexListPage"), "CrewShorexListPage");
const CrewShorexBookNowTest = lazyScreen(() => import("./screens/CrewShorexBookNowTest"), "CrewShorexBookNowTest");

/** Below "/crew". The crew choose a guest there with the same control as elsewhere. */
export const crewRoutes = (guestPicker: ReactNode) => (
  <>
    <Route path="shorex" element={<CrewShorexListPage guestPicker={guestPicker} />} />
    <Route path="shorex/:departureID" element={<DepartureDetailsPage />} />
    <Route
      path="shorex/:departureID/book"
      element={
        <AuthenticatedRoute>
          <CrewShorexBookNowTest />
        </AuthenticatedRoute>
      }
    />
  </>
);

export const routes = (_conditions: RouteConditions) => (
  <Route path="/shorex">
    <Route index element={<ShorexCatalogueRoot />} />
    <Route path=":departureID" element={<DepartureDetailsPage />} />
    <Route
      path=":departureID"
      element={
        <AuthenticatedRoute>
          <Outlet />
        </AuthenticatedRoute>
      }
    >
      <Route path="book" element={<ShorexBookNow />} />
      <Route path="confirm" element={<ShorexBookingConfirmation />} />
      <Route path="cancel" element={<ShorexCancellationForm />} />
      <Route path="cancel/confirmation" element={<ShorexRefundRoute />} />
      <Route path="survey" element={<ShorexSurveyPage />} />
    </Route>
    <Route path="*" element={<ShorexCatalogueRoot />} />
  </Route>
);
