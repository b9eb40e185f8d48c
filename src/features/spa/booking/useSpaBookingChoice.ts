import { useSelector } from "react-redux";
import { FORM_NAMES } from "#core/formNames";
import { parseIsoUtc } from "#core/time";
import { selectCurrentUser } from "#state/selectors/account";
import { selectScheduleByType } from "#state/selectors/schedule";
import type { PartyMember } from "#state/types/account";
import { useFormValues } from "#ui/hooks/useFormValues";
import { selectSpaAvailabilityForTreatment } from "./selectors";
import { findConflictingTreatment, findSelectedSlot, splitIntoWeeks } from "./slotChoice";

export interface SpaBookingValues {
  guestPicker?: PartyMember;
  /** `resHoldId` of the selected time slot. */
  treatmentPicker: string | number | null;
  /** The shown day. It is a form value so that it survives a reload together with the selected time. */
  shownDay: { weekIndex: number; dayIndex: number };
}

export const FIRST_DAY = { weekIndex: 0, dayIndex: 0 };

/**
 * Returns the guest's choices in the booking form: the shown week and day, the guest, and the time slot with its start
 * time. `conflict` is a treatment that this guest has already booked for an overlapping time.
 */
export function useSpaBookingChoice(isPreCruise: boolean) {
  const weeks = splitIntoWeeks(useSelector(selectSpaAvailabilityForTreatment));
  const values = useFormValues(FORM_NAMES.BOOK_TREATMENT) as Partial<SpaBookingValues>;
  const currentUser = useSelector(selectCurrentUser);
  const bookedTreatments = useSelector(selectScheduleByType).SPA;

  const guest = values.guestPicker || currentUser;
  const { weekIndex, dayIndex } = values.shownDay ?? FIRST_DAY;
  const week = weeks[weekIndex] ?? [];
  const searchedDays = isPreCruise ? week : week.slice(dayIndex, dayIndex + 1);
  const { day, slot } = findSelectedSlot({
    days: searchedDays,
    selectedSlotId: values.treatmentPicker,
    shownDay: week[dayIndex],
  });
  const serviceDate = day?.serviceDate;
  const appointment =
    slot && serviceDate
      ? {
          start: parseIsoUtc(`${serviceDate}T${slot.serviceTime}`),
          conflict: findConflictingTreatment(bookedTreatments, guest?.userID, serviceDate, slot),
        }
      : undefined;
  return { weeks, week, weekIndex, dayIndex, guest, slot, ...appointment };
}

export type SpaBookingChoice = ReturnType<typeof useSpaBookingChoice>;
