import type { ReactNode } from "react";
import { Outlet, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const ShorexCatalogueRoot = lazyScreen(() => import("./catalogue/ShorexCatalogueRoot"), "ShorexCatalogueRoot");
const DepartureDetailsPage = lazyScreen(() => import("./details/DepartureDetailsPage"), "DepartureDetailsPage");
const ShorexBookNow = lazyScreen(() => import("./booking/ShorexBookNow"), "ShorexBookNow");
const ShorexBookingConfirmation = lazyScreen(
  () => import("./booking/ShorexBookingConfirmation"),
  "ShorexBookingConfirmation",
);
const ShorexCancellationForm = lazyScreen(
  () => import("./cancellation/ShorexCancellationForm"),
  "ShorexCancellationForm",
);
const ShorexRefundRoute = lazyScreen(() => import("./cancellation/ShorexRefundRoute"), "ShorexRefundRoute");
const ShorexSurveyPage = lazyScreen(() => import("./survey/ShorexSurveyPage"), "ShorexSurveyPage");

const CrewShorexListPage = lazyScreen(() => import("./crew/CrewShorexListPage"), "CrewShorexListPage");
const CrewShorexBookNowTest = lazyScreen(() => import("./crew/CrewShorexBookNowTest"), "CrewShorexBookNowTest");

/** Routes below "/crew". `guestPicker` is the crew's control for selecting a guest. */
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
