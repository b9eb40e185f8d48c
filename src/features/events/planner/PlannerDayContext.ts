import { createContext, useContext } from "react";
import type { ItineraryDay } from "#state/selectors/itinerary";

interface PlannerDay {
  /** "" while no day can be shown. */
  isoDate: string;
  /** The ports of that day. */
  days: readonly ItineraryDay[];
}

/** The day that both tabs of the planner show. */
export const PlannerDayContext = createContext<PlannerDay>({ isoDate: "", days: [] });
export const usePlannerDay = () => useContext(PlannerDayContext);
