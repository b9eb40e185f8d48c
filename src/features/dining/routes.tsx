import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const DiningLayout = lazyScreen(() => import("./DiningLayout"), "DiningLayout");
const RestaurantsPage = lazyScreen(() => import("./restaurants/RestaurantsPage"), "RestaurantsPage");
const DiningAndDrinksPage = lazyScreen(() => import("./restaurants/DiningAndDrinksPage"), "DiningAndDrinksPage");
const RestaurantPage = lazyScreen(() => import("./restaurants/RestaurantPage"), "RestaurantPage");
const ReserveDiningRoute = lazyScreen(() => import("./reservation/ReserveDiningRoute"), "ReserveDiningRoute");
const DiningReservationConfirmation = lazyScreen(
  () => import("./reservation/DiningReservationConfirmation"),
  "DiningReservationConfirmation",
);
const WineListPage = lazyScreen(() => import("./wine/WineListPage"), "WineListPage");
const WineDetailsPage = lazyScreen(() => import("./wine/WineDetailsPage"), "WineDetailsPage");

/** Pages that exist under both "/dining" and "/diningAndDrinks". */
const sharedPages = (
  <>
    <Route path="winelist" element={<WineListPage />} />
    <Route path="winelist/:wineId" element={<WineDetailsPage />} />
    <Route path=":restaurantKey/*" element={<RestaurantPage />} />
    <Route
      path=":restaurantKey/reserve"
      element={
        <AuthenticatedRoute>
          <ReserveDiningRoute />
        </AuthenticatedRoute>
      }
    />
    <Route
      path=":restaurantKey/confirm"
      element={
        <AuthenticatedRoute>
          <DiningReservationConfirmation />
        </AuthenticatedRoute>
      }
    />
  </>
);

export const routes = (_conditions: RouteConditions) => (
  <Route element={<DiningLayout />}>
    <Route path="/dining">
      <Route index element={<RestaurantsPage />} />
      {sharedPages}
    </Route>
    <Route path="/diningAndDrinks">
      <Route index element={<DiningAndDrinksPage />} />
      {sharedPages}
    </Route>
  </Route>
);
