import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { ageCategory } from "#core/text";
import type { RootState } from "#state/RootState";
import { selectBookingVoyage } from "#state/selectors/account";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import type { PartyMember } from "#state/shapes/account";
import { type GuestCheck, type GuestOption, isGoing } from "./bookingRules";
import type { DatedExcursion } from "./selectors";

/** An item for each guest who goes. In the last days before the voyage the ship's own numbers come along. */
export function cartItemsFor(
  state: RootState,
  { departure, idTour: itemId, nbrTour }: DatedExcursion,
  party: readonly PartyMember[],
  guests: readonly GuestCheck[],
  options: readonly GuestOption[],
) {
  const isInCutoff = selectIsInShorex72HourWindow(state);
  const voyage = selectBookingVoyage(state);
  return party.flatMap(({ ageCode, sequenceNumber, userID: guestId }, index) => {
    if (!isGoing(guests[index], options[index])) return [];
    const item = {
      guestId,
      itemId,
      valid: true,
      priceCode: ageCategory(ageCode),
      weight: guests[index]?.weight || null,
      blockId: departure.idBlockMgmt,
      statusCode: "C",
    };
    if (!isInCutoff) return { ...item, type: SCHEDULE_ITEM_TYPES.EXCURSION };
    const own = voyage.find((guest) => Number(guest.sequenceNumber) === Number(sequenceNumber));
    return {
      ...item,
      type: SCHEDULE_ITEM_TYPES.EXCURSION_CUTOFF,
      fidelioId: own?.userID ?? null,
      id: null,
      nbrTour,
      idTourDprt: departure.idTourDprt,
    };
  });
}
