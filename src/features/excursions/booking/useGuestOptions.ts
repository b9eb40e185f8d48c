import { useMemo } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatAgeIfNameShared, formatFullName } from "#core/text";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";
import { type DatedExcursion, selectPartyShorex } from "../selectors";
import { isUserBookedOnDeparture } from "./bookingRules";
import { hasConflictingExcursion } from "./hasConflictingExcursion";

interface GuestOptionsInput {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
  isCartMode: boolean;
  /** The departure that is selected in the form. */
  departureId: string | number;
}

/**
 * Returns a checkbox option for each member of the party. If a guest can't go on the selected departure, the checkbox
 * is disabled and its label says why. `hasOverlap` is true if at least one guest can't go because of another excursion.
 */
export function useGuestOptions({ excursion, party, isCartMode, departureId }: GuestOptionsInput) {
  const { formatMessage } = useIntl();
  const bookedExcursions = useSelector(selectPartyShorex);
  const allShorex = useSelector(({ cruise }: RootState) => cruise.allCruiseShorex);
  return useMemo(() => {
    const isBooked = ({ userID }: PartyMember) => isUserBookedOnDeparture(departureId, userID, bookedExcursions);
    // Equipment, e.g. a boat, is booked once for the whole party.
    const isPartyBooked = !!excursion.pricingImpactors?.priceIsPerEquipment && party.some(isBooked);
    const getUnavailableReason = (member: PartyMember) => {
      if (isPartyBooked || isBooked(member)) return appMessages.booked;
      const isBusy = hasConflictingExcursion(excursion, bookedExcursions, departureId, member.userID, allShorex);
      return isBusy ? appMessages.overlappingExcursion : undefined;
    };
    const guests = party.map((member) => ({ member, reason: getUnavailableReason(member) }));
    return {
      guestOptions: guests.map(({ member, reason }) => ({
        label:
          formatFullName(member) + formatAgeIfNameShared(member, party) + (reason ? ` (${formatMessage(reason)})` : ""),
        disabled: !!reason,
        isSpecial: isCartMode && !!member.shorexCount,
      })),
      hasOverlap: guests.some(({ reason }) => reason?.id === appMessages.overlappingExcursion.id),
    };
  }, [excursion, party, departureId, bookedExcursions, allShorex, isCartMode, formatMessage]);
}
