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
 * Returns the initial values of the booking form. If the guest comes back from the card page, these are the values that
 * were submitted.
 */
export function useInitialBookingValues({ excursion, party, guestOptions, defaultDeparture }: InitialValuesInput) {
  const user = useSelector(selectCurrentUser);
  // `user` comes from the ship's party list, which may load after this page has opened.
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
