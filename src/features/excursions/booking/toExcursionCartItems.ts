import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { ageCategory } from "#core/text";
import type { RootState } from "#state/RootState";
import { selectBookingVoyage } from "#state/selectors/account";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import type { PartyMember } from "#state/types/account";
import type { DatedExcursion } from "../selectors";
import { type GuestOption, type GuestSelection, isGuestSelected } from "./bookingRules";

/** An item for each guest who goes. In the last days before the voyage the ship's own numbers come along. */
export function toExcursionCartItems(
  state: RootState,
  { departure, idTour: itemId, nbrTour }: DatedExcursion,
  party: readonly PartyMember[],
  guests: readonly GuestSelection[],
  options: readonly GuestOption[],
) {
  const isInCutoffWindow = selectIsInShorex72HourWindow(state);
  const voyageGuests = selectBookingVoyage(state);
  return party.flatMap(({ ageCode, sequenceNumber, userID: guestId }, index) => {
    if (!isGuestSelected(guests[index], options[index])) return [];
    const item = {
      guestId,
      itemId,
      valid: true,
      priceCode: ageCategory(ageCode),
      weight: guests[index]?.weight || null,
      blockId: departure.idBlockMgmt,
      statusCode: "C",
    };
    if (!isInCutoffWindow) return { ...item, type: SCHEDULE_ITEM_TYPES.EXCURSION };
    const voyageGuest = voyageGuests.find((guest) => Number(guest.sequenceNumber) === Number(sequenceNumber));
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
