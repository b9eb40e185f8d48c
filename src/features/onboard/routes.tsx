import { Navigate, Route, useLocation } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const AnchorPageRoute = lazyScreen(() => import("./screens/AnchorPageRoute"), "AnchorPageRoute");
const GuidePage = lazyScreen(() => import("./screens/GuidePage"), "GuidePage");

/** Older links name a guide this way. */
function GuidedPagesRedirect() {
  const { pathname } = useLocation();
  return <Navigate to={pathname.replace("/guidedPages/", "/guide/")} replace />;
}

export const routes = (_conditions: RouteConditions) => (
  <>
    <Route path="/content/:root/pages/:id" element={<AnchorPageRoute />} />
    <Route path="/content/:root/guide/:id" element={<GuidePage />} />
    <Route path="/content/:root/guidedPages/:id" element={<GuidedPagesRedirect />} />
  </>
);
