import { useSelector } from "react-redux";
import { Route, Routes } from "react-router";
import { homeRoute } from "#features/cruise/routes";
import { identityRoutes } from "#features/identity/routes";
import { onboardRoutes } from "#features/onboard/routes";
import { selectFeatureFlags } from "#state/selectors/app";
import { TestErrorTrigger } from "#ui/errors/TestErrorTrigger";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { UnknownRoute } from "./UnknownRoute";

const AccountRoutes = lazyScreen(() => import("./AccountRoutes"), "AccountRoutes");

/**
 * Every path of the app and its screen. A path that ends in "/*" also takes what lies below it; of several that fit,
 * the most exact one counts.
 */
export const routeTable = (_flags: Record<string, boolean>) => (
  <>
    <Route path="/account/*" element={<AccountRoutes />} />
    {identityRoutes}
    {homeRoute}
    {onboardRoutes}
    <Route path="*" element={<UnknownRoute />} />
  </>
);

export function AppRoutes() {
  const flags = useSelector(selectFeatureFlags);
  // Which pages there are depends on the flags.
  const areFlagsKnown = Object.keys(flags).length > 0;
  return (
    <>
      <TestErrorTrigger triggerAction="MAIN_CONTENT" />
      {areFlagsKnown ? <Routes>{routeTable(flags)}</Routes> : "Loading..."}
    </>
  );
}
