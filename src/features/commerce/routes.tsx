import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const PurchasePage = lazyScreen(() => import("./purchases/PurchasePage"), "PurchasePage");
const PurchaseConfirmationPage = lazyScreen(
  () => import("./purchases/PurchaseConfirmationPage"),
  "PurchaseConfirmationPage",
);

const InstantCreditRedirectPage = lazyScreen(
  () => import("./cardOffer/InstantCreditRedirectPage"),
  "InstantCreditRedirectPage",
);

export const routes = (_conditions: RouteConditions) => (
  <>
    <Route
      path="/purchase/confirm/*"
      element={
        <AuthenticatedRoute>
          <PurchaseConfirmationPage />
        </AuthenticatedRoute>
      }
    />
    <Route path="/purchase/*" element={<PurchasePage />} />
    <Route path="/vovodivs-card/redirect/*" element={<InstantCreditRedirectPage />} />
  </>
);
