import { createContext, useContext } from "react";
import type { ItineraryDay } from "#state/selectors/itinerary";

interface PlannerDay {
  /** ISO date, or an empty string if there is no day to show. */
  isoDate: string;
  /** Itinerary entries for this date. A day with two ports has two entries. */
  days: readonly ItineraryDay[];
}

/** The selected day, which both tabs of the planner show. */
export const PlannerDayContext = createContext<PlannerDay>({ isoDate: "", days: [] });
export const usePlannerDay = () => useContext(PlannerDayContext);
