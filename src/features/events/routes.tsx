import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const DailyPlannerPage = lazyScreen(() => import("./screens/DailyPlannerPage"), "DailyPlannerPage");

export const routes = ({ flags }: RouteConditions) => (
  <>
    {(flags.DAILY_PLANNER || flags.DAILY_PLANNER_V2) && (
      <>
        <Route path="/events/*" element={<DailyPlannerPage />} />
        <Route path="/itinerary/*" element={<DailyPlannerPage />} />
      </>
    )}
  </>
);
