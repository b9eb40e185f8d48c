import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import type { ItineraryDay } from "#state/selectors/itinerary";
import { useFormValues } from "#ui/hooks/useFormValues";
import type { DayOption } from "./reservationDays";
import { useKeepSelectedTime } from "./useKeepSelectedTime";

const FORM = FORM_NAMES.RESERVE_DINING;

/** Values of the `RESERVE_DINING` form that this hook reads and changes. */
export interface DayAndTimeValues {
  /** Index of the selected time on the selected day. */
  activeTimeSlot: number;
  /** Index of the day that the guest has selected. Without it, the first day with an available table is selected. */
  chosenDay?: number;
}

/**
 * Returns the index of the day that the guest has selected. By default, this is the first day with an available table.
 * The default doesn't change when a table on an earlier day becomes available.
 */
function useDisplayedDay(options: readonly DayOption<ItineraryDay>[], chosenDay: number | undefined) {
  const displayedDayRef = useRef(-1);
  const isStillAvailable = options[displayedDayRef.current]?.isDisabled === false;
  const defaultDay = isStillAvailable ? displayedDayRef.current : options.findIndex(({ isDisabled }) => !isDisabled);
  const day = chosenDay ?? defaultDay;
  useEffect(() => {
    displayedDayRef.current = day;
  }, [day]);
  return day;
}

/** Returns the selected day and time of a table reservation, and functions for changing them. */
export function useDayAndTime(options: readonly DayOption<ItineraryDay>[]) {
  const dispatch = useDispatch();
  const { activeTimeSlot = 0, chosenDay } = useFormValues(FORM) as Partial<DayAndTimeValues>;
  const dayIndex = useDisplayedDay(options, chosenDay);
  const slots = options[dayIndex]?.slots ?? [];
  const isSlotOutdated = useKeepSelectedTime(
    FORM,
    "activeTimeSlot",
    slots.map(({ diningTime }) => diningTime),
  );

  const selectDay = (index: number) => dispatch(formActions.change(FORM, "chosenDay", index));
  /** Keeps the displayed day selected, even if another day becomes the first one with an available table. */
  const keepDay = () => {
    if (dayIndex >= 0) selectDay(dayIndex);
  };
  const selectSlot = (index: number) => {
    keepDay();
    dispatch(formActions.change(FORM, "activeTimeSlot", index));
  };
  /**
   * Returns the time that is selected when the guest switches to another day: the one with the same index, or else the
   * first.
   */
  const getSlot = (day: number) => options[day]?.slots[activeTimeSlot] ?? options[day]?.slots[0];
  return {
    /** Index of the selected day, or -1 if no day has an available table. */
    dayIndex,
    slotIndex: slots[activeTimeSlot] ? activeTimeSlot : 0,
    slot: getSlot(dayIndex),
    /** Whether `slot` is outdated, because the list of times has just changed. */
    isSlotOutdated,
    getSlot,
    keepDay,
    selectDay,
    selectSlot,
  };
}
