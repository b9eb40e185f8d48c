import { Navigate, Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const YourOrdersPage = lazyScreen(() => import("./orders/YourOrdersPage"), "YourOrdersPage");
const AtYourServicePage = lazyScreen(() => import("./AtYourServicePage"), "AtYourServicePage");
const InRoomOrderingPage = lazyScreen(() => import("./inRoom/InRoomOrderingPage"), "InRoomOrderingPage");
const InRoomOrderConfirmationPage = lazyScreen(
  () => import("./inRoom/InRoomOrderConfirmationPage"),
  "InRoomOrderConfirmationPage",
);
const VenuesRoutes = lazyScreen(() => import("./venues/VenuesRoutes"), "VenuesRoutes");
const VenueMenuPage = lazyScreen(() => import("./venues/VenueMenuPage"), "VenueMenuPage");
const MenuItemPage = lazyScreen(() => import("./venues/MenuItemPage"), "MenuItemPage");
const VenueOrderSummary = lazyScreen(() => import("./venues/VenueOrderSummary"), "VenueOrderSummary");
const VenueOrderConfirmation = lazyScreen(() => import("./venues/VenueOrderConfirmation"), "VenueOrderConfirmation");

export const routes = ({ flags }: RouteConditions) => (
  <>
    {flags.ORDERING && (
      <>
        <Route path="/atYourService/viewOrders" element={<YourOrdersPage />} />
        <Route path="/atYourService/*" element={<AtYourServicePage />} />
        <Route path="/inRoomOrdering/confirmation" element={<InRoomOrderConfirmationPage />} />
        <Route path="/inRoomOrdering/*" element={<InRoomOrderingPage />} />
      </>
    )}
    {flags.FOOD_DRINK && (
      <Route path="/content/:root/venues" element={<VenuesRoutes />}>
        {/* The app has no links to this page. It appears if a guest removes the venue from the URL. */}
        <Route index element="Venue Root Page" />
        <Route path=":venueId" element={<VenueMenuPage />} />
        <Route path=":venueId/:itemId" element={<MenuItemPage />} />
        <Route
          path=":venueId/order/*"
          element={
            <AuthenticatedRoute>
              <VenueOrderSummary />
            </AuthenticatedRoute>
          }
        />
        <Route
          path=":venueId/order/confirmation"
          element={
            <AuthenticatedRoute>
              <VenueOrderConfirmation />
            </AuthenticatedRoute>
          }
        />
        <Route path=":venueId/order/status" element={<Navigate to="/atYourService/viewOrders" replace />} />
      </Route>
    )}
  </>
);
