import { Route } from "react-router";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const DiningArea = lazyScreen(() => import("./screens/DiningArea"), "DiningArea");
const RestaurantsPage = lazyScreen(() => import("./screens/RestaurantsPage"), "RestaurantsPage");
const DiningAndDrinksPage = lazyScreen(() => import("./screens/DiningAndDrinksPage"), "DiningAndDrinksPage");
const RestaurantPage = lazyScreen(() => import("./screens/RestaurantPage"), "RestaurantPage");
const ReserveDiningRoute = lazyScreen(() => import("./screens/ReserveDiningRoute"), "ReserveDiningRoute");
const DiningReservationConfirmation = lazyScreen(
  () => import("./screens/DiningReservationConfirmation"),
  "DiningReservationConfirmation",
);
const WineListPage = lazyScreen(() => import("./screens/WineListPage"), "WineListPage");
const WineDetailsPage = lazyScreen(() => import("./screens/WineDetailsPage"), "WineDetailsPage");

/** Both areas have the same pages below their own. */
const pages = (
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
  <Route element={<DiningArea />}>
    <Route path="/dining">
      <Route index element={<RestaurantsPage />} />
      {pages}
    </Route>
    <Route path="/diningAndDrinks">
      <Route index element={<DiningAndDrinksPage />} />
      {pages}
    </Route>
  </Route>
);
