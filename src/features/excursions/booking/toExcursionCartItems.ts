import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { ageCategory } from "#core/text";
import type { RootState } from "#state/RootState";
import { selectBookingVoyage } from "#state/selectors/account";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import type { PartyMember } from "#state/types/account";
import type { DatedExcursion } from "../selectors";
import { type GuestOption, type GuestSelection, getSelectedGuests } from "./bookingRules";

/**
 * Returns a cart item for each selected guest. In the last 72 hours before the voyage, the items also contain the
 * ship's own ids.
 */
export function toExcursionCartItems(
  state: RootState,
  { departure, idTour: itemId, nbrTour }: DatedExcursion,
  party: readonly PartyMember[],
  guests: readonly GuestSelection[],
  options: readonly GuestOption[],
) {
  const isInCutoffWindow = selectIsInShorex72HourWindow(state);
  const voyageGuests = selectBookingVoyage(state);
  return getSelectedGuests(party, guests, options).map(({ member, weight }) => {
    const item = {
      guestId: member.userID,
      itemId,
      valid: true,
      priceCode: ageCategory(member.ageCode),
      weight,
      blockId: departure.idBlockMgmt,
      statusCode: "C",
    };
    if (!isInCutoffWindow) return { ...item, type: SCHEDULE_ITEM_TYPES.EXCURSION };
    const voyageGuest = voyageGuests.find((guest) => Number(guest.sequenceNumber) === Number(member.sequenceNumber));
    return {
      ...item,
      type: SCHEDULE_ITEM_TYPES.EXCURSION_CUTOFF,
      fidelioId: voyageGuest?.userID ?? null,
      id: null,
      nbrTour,
      idTourDprt: departure.idTourDprt,
    };
  });
}
