import { Route, Routes } from "react-router";
import { homeRoute } from "#features/cruise/routes";
import { identityRoutes } from "#features/identity/routes";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { UnknownRoute } from "./UnknownRoute";

const AccountRoutes = lazyScreen(() => import("./AccountRoutes"), "AccountRoutes");

/** Every path of the app and its screen. */
export function AppRoutes() {
  return (
    <Routes>
      <Route path="/account/*" element={<AccountRoutes />} />
      {identityRoutes}
      {homeRoute}
      <Route path="*" element={<UnknownRoute />} />
    </Routes>
  );
}
