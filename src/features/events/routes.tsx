import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const DailyPlannerPage = lazyScreen(() => import("./screens/DailyPlannerPage"), "DailyPlannerPage");
const EventsListPage = lazyScreen(() => import("./screens/EventsListPage"), "EventsListPage");
const MyItineraryPage = lazyScreen(() => import("./screens/MyItineraryPage"), "MyItineraryPage");
const EventReservationPage = lazyScreen(() => import("./screens/EventReservationPage"), "EventReservationPage");
const HoursPage = lazyScreen(() => import("./screens/HoursPage"), "HoursPage");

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
