import { useState } from "react";
import { useSelector } from "react-redux";
import { selectCurrentUser, selectPrincipal } from "#state/selectors/account";
import type { PartyMember } from "#state/types/account";
import { useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import type { DatedExcursion } from "../selectors";
import { type BookingValues, type GuestOption, getInitialGuests } from "./bookingRules";

interface InitialValuesInput {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
  guestOptions: readonly GuestOption[];
  defaultDeparture: string | null;
}

/**
 * Returns the values with which the booking form opens. If the guest comes back from the card page, these are the values
 * that the guest submitted.
 */
export function useInitialBookingValues({ excursion, party, guestOptions, defaultDeparture }: InitialValuesInput) {
  const user = useSelector(selectCurrentUser);
  // `user` may be missing at first: it comes from the ship's party list, which may load last.
  const currentUserId = useSelector(selectPrincipal) ?? user?.userID;
  const submittedValues = useChoiceFromHistory<BookingValues>();
  const [initialValues] = useState<BookingValues>(() => {
    const isSameDeparture = String(submittedValues?.departure) === String(excursion.departure.idTourDprt);
    if (submittedValues && isSameDeparture) return submittedValues;
    const isPricePerEquipment = !!excursion.pricingImpactors?.priceIsPerEquipment;
    return {
      departure: defaultDeparture,
      guests: getInitialGuests({ party, guestOptions, currentUserId, isPricePerEquipment }),
    };
  });
  return initialValues;
}
