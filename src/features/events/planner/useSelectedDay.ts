import { useEffect, useMemo, useState } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipDate } from "#state/selectors/ship";
import { saveChoiceToHistory, useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { toSelectableDays } from "./selectableDays";

/**
 * Returns the days of the voyage, the date of the selected day, and a function for selecting another day. The selected
 * day defaults to today or, before the voyage, to its first day.
 */
export function useSelectedDay() {
  const { key } = useLocation();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const itinerary = useSelector(selectItinerary);
  const today = useSelector(selectShipDate);
  const days = useMemo(() => toSelectableDays(itinerary), [itinerary]);

  const savedChoice = useChoiceFromHistory<{ day?: string }>();
  const [chosenDay, setChosenDay] = useState(savedChoice?.day);
  // Both tabs show the selected day, but each tab has its own entry in the browser history. A tap on the open tab
  // replaces its entry.
  // biome-ignore lint/correctness/useExhaustiveDependencies: save the day again when `key` changes with the entry
  useEffect(() => saveChoiceToHistory({ day: chosenDay }), [chosenDay, key]);

  const defaultDay = (isPreCruise ? days[0]?.isoDate : today) ?? "";
  // The saved day may belong to another voyage.
  const isoDate = days.find((day) => day.isoDate === chosenDay)?.isoDate ?? defaultDay;
  const selectDay = (date: string) => setChosenDay(date === defaultDay ? undefined : date);
  return { days, isoDate, selectDay };
}
