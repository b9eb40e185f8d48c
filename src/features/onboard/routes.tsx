import { Navigate, Route, useLocation } from "react-router";
import { FLEET_CODE } from "#core/settings";
import type { FeatureState } from "#core/states";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const AnchorPageRoute = lazyScreen(() => import("./AnchorPageRoute"), "AnchorPageRoute");
const GuidePage = lazyScreen(() => import("./guidedFeatures/GuidePage"), "GuidePage");
const LoungePage = lazyScreen(() => import("./lounges/LoungePage"), "LoungePage");

const FaqPage = lazyScreen(() => import("./faq/FaqPage"), "FaqPage");
const FeedbackPage = lazyScreen(() => import("./feedback/FeedbackPage"), "FeedbackPage");
const LifeOnboardPage = lazyScreen(() => import("./lifeOnboard/LifeOnboardPage"), "LifeOnboardPage");
const PositiveSurprisePage = lazyScreen(() => import("./gifts/PositiveSurprisePage"), "PositiveSurprisePage");
const CrewAppreciationForm = lazyScreen(
  () => import("./crewAppreciation/CrewAppreciationForm"),
  "CrewAppreciationForm",
);
const CrewAppreciationConfirmationPage = lazyScreen(
  () => import("./crewAppreciation/CrewAppreciationConfirmationPage"),
  "CrewAppreciationConfirmationPage",
);

const ComplimentaryInternetPage = lazyScreen(
  () => import("./externalServices/ComplimentaryInternetPage"),
  "ComplimentaryInternetPage",
);
const InternetPlansPage = lazyScreen(() => import("./externalServices/InternetPlansPage"), "InternetPlansPage");
const NewsPage = lazyScreen(() => import("./externalServices/NewsPage"), "NewsPage");
const PhotosPage = lazyScreen(() => import("./externalServices/PhotosPage"), "PhotosPage");
const PressReaderPage = lazyScreen(() => import("./externalServices/PressReaderPage"), "PressReaderPage");

/** Redirects old `/guidedPages/` links to `/guide/`. */
function GuidedPagesRedirect() {
  const { pathname } = useLocation();
  return <Navigate to={pathname.replace(/\/guidedPages\//i, "/guide/")} replace />;
}

/**
 * Includes `NO_NETWORK_AUTH`. Otherwise, a short loss of the connection would close the page while the guest is using
 * it.
 */
const STATES_WITH_CREW_APPRECIATION: readonly (FeatureState | undefined)[] = [
  ...(["ON_SHIP_AUTH", "ON_SHIP_NO_MATCH", "ON_SHIP_UNAUTH", "UNAUTHENTICATED"] as const),
  "NO_NETWORK_AUTH",
];

const contentRoutes = (
  <Route path="/content/:root">
    <Route path="pages/:id" element={<AnchorPageRoute />} />
    <Route path="guide/:id" element={<GuidePage />} />
    <Route path="guidedPages/:id" element={<GuidedPagesRedirect />} />
    {/* The app has no links to this page. It appears if a guest removes the lounge from the URL. */}
    <Route path="lounges/*" element="Lounge Root Page" />
    <Route path="lounges/:loungeId/*" element={<LoungePage />} />
  </Route>
);

export const routes = ({ flags, featureState, isCharterVoyage }: RouteConditions) => (
  <>
    {contentRoutes}
    {flags.CREW_APPRECIATION && !isCharterVoyage && STATES_WITH_CREW_APPRECIATION.includes(featureState) && (
      <>
        <Route
          path="/crewAppreciation/*"
          element={
            <AuthenticatedRoute>
              <CrewAppreciationForm />
            </AuthenticatedRoute>
          }
        />
        <Route
          path="/crewAppreciation/confirmation/*"
          element={
            <AuthenticatedRoute>
              <CrewAppreciationConfirmationPage />
            </AuthenticatedRoute>
          }
        />
      </>
    )}
    {flags.FEEDBACK && <Route path="/feedback/*" element={<FeedbackPage />} />}
    {(flags.PHOTOS || (FLEET_CODE !== "QMR" && featureState === "UNAUTHENTICATED")) && (
      <Route path="/photos/*" element={<PhotosPage />} />
    )}
    <Route path="/news/*" element={<NewsPage />} />
    <Route path="/pressreader/*" element={<PressReaderPage />} />
    <Route path="/internetplans/*" element={<InternetPlansPage />} />
    <Route path="/complimentary/*" element={<ComplimentaryInternetPage />} />
    <Route path="/info-faqs/*" element={<FaqPage />} />
    <Route path="/lifeonboard/*" element={<LifeOnboardPage />} />
    <Route path="/positivesurprises/:messageId/*" element={<PositiveSurprisePage />} />
  </>
);
