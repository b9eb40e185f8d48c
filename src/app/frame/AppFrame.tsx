import { AppRoutes } from "../routes/AppRoutes";

/** What stands around every page. */
export function AppFrame() {
  return <AppRoutes />;
}
