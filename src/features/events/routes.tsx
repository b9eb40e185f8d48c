import { Route } from "react-router";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const DailyPlannerPage = lazyScreen(() => import("./planner/DailyPlannerPage"), "DailyPlannerPage");
const EventsListPage = lazyScreen(() => import("./list/EventsListPage"), "EventsListPage");
const MyItineraryPage = lazyScreen(() => import("./list/MyItineraryPage"), "MyItineraryPage");
const EventReservationPage = lazyScreen(() => import("./EventReservationPage"), "EventReservationPage");
const HoursPage = lazyScreen(() => import("./HoursPage"), "HoursPage");

/** With the flag `DAILY_PLANNER` or `DAILY_PLANNER_V2`, the planner replaces the events and itinerary pages. */
export const routes = ({ flags }: RouteConditions) => (
  <>
    {flags.DAILY_PLANNER || flags.DAILY_PLANNER_V2 ? (
      <>
        <Route path="/events/*" element={<DailyPlannerPage />} />
        <Route path="/itinerary/*" element={<DailyPlannerPage />} />
      </>
    ) : (
      <>
        <Route path="/events" element={<EventsListPage />} />
        <Route path="/itinerary" element={<MyItineraryPage />} />
      </>
    )}
    {flags.EVENT_TICKETING && <Route path="/events/:eventID/reserve" element={<EventReservationPage />} />}
    <Route path="/hours" element={<HoursPage />} />
  </>
);
