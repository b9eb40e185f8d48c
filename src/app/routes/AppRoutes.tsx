import { useSelector } from "react-redux";
import { createRoutesFromElements, Outlet, Route, Routes } from "react-router";
import { registerTestHook } from "#core/registerTestHook";
import { accountRoutes as checkinAccountRoutes, routes as checkinRoutes } from "#features/checkin/routes";
import { routes as commerceRoutes } from "#features/commerce/routes";
import { accountRoutes as cruiseAccountRoutes, routes as cruiseRoutes } from "#features/cruise/routes";
import { routes as diagnosticsRoutes } from "#features/diagnostics/routes";
import { routes as diningRoutes } from "#features/dining/routes";
import { routes as eventsRoutes } from "#features/events/routes";
import { crewRoutes as crewExcursionRoutes, routes as excursionRoutes } from "#features/excursions/routes";
import { routes as fleetRoutes } from "#features/fleet/routes";
import {
  AccountArea,
  accountRoutes as identityAccountRoutes,
  routes as identityRoutes,
} from "#features/identity/routes";
import { routes as messagingRoutes } from "#features/messaging/routes";
import { routes as onboardRoutes } from "#features/onboard/routes";
import { routes as orderingRoutes } from "#features/ordering/routes";
import { accountRoutes as passesAccountRoutes } from "#features/passes/routes";
import { routes as spaRoutes } from "#features/spa/routes";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import { TestErrorTrigger } from "#ui/errors/TestErrorTrigger";
import { CrewRoute } from "#ui/guards/CrewRoute";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";
import { UnknownRoute } from "./UnknownRoute";

// Features can't import each other, so the excursion routes receive this component as an argument.
const GuestPicker = lazyScreen(() => import("#features/identity/crew/CrewGuestPicker"), "CrewGuestPicker", {
  isPart: true,
});

/**
 * Creates the app's route table from the features' `routes` and, for pages under "/account", their `accountRoutes`. A
 * path that ends with "/*" also matches longer paths. If several paths match, the most specific one wins.
 */
export const buildRoutes = (conditions: RouteConditions) => (
  <>
    <Route path="/account" element={<AccountArea />}>
      {identityAccountRoutes(conditions)}
      {cruiseAccountRoutes(conditions)}
      {passesAccountRoutes(conditions)}
      {checkinAccountRoutes()}
      <Route index element={<UnknownRoute />} />
      <Route path="*" element={<UnknownRoute />} />
    </Route>
    {identityRoutes(conditions)}
    {cruiseRoutes(conditions)}
    {checkinRoutes(conditions)}
    {commerceRoutes(conditions)}
    {diningRoutes(conditions)}
    {messagingRoutes(conditions)}
    {eventsRoutes(conditions)}
    {excursionRoutes(conditions)}
    {spaRoutes(conditions)}
    {fleetRoutes(conditions)}
    <Route
      path="/crew"
      element={
        <CrewRoute>
          <Outlet />
        </CrewRoute>
      }
    >
      {crewExcursionRoutes(<GuestPicker />)}
    </Route>
    {onboardRoutes(conditions)}
    {orderingRoutes(conditions)}
    {diagnosticsRoutes(conditions)}
    <Route path="*" element={<UnknownRoute />} />
  </>
);

registerTestHook("routesFor", (conditions: RouteConditions) => createRoutesFromElements(buildRoutes(conditions)));

export function AppRoutes() {
  const flags = useSelector(selectFeatureFlags);
  // Some pages exist only in certain feature states. `useFeatureState` keeps the last state while the app checks the
  // network so that these pages stay open.
  const featureState = useFeatureState();
  const isCharterVoyage = useSelector(selectIsCharterVoyage);
  const areFlagsLoaded = Object.keys(flags).length > 0;
  return (
    <>
      <TestErrorTrigger triggerAction="MAIN_CONTENT" />
      {areFlagsLoaded ? <Routes>{buildRoutes({ flags, featureState, isCharterVoyage })}</Routes> : "Loading..."}
    </>
  );
}
