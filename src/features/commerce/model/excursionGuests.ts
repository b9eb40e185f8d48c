import { ageCategory, formatFullName } from "#core/text";
import type { PartyMember } from "#state/shapes/account";
import type { Excursion } from "#state/shapes/excursions";
import type { ExcursionGuestLine } from "#state/shapes/purchases";

interface Order {
  excursion: Excursion;
  party: readonly PartyMember[];
  selectedGuests: readonly { userId: number; weight: string | null }[];
}

/** For whom an excursion is bought, and what each of them costs. */
export const excursionGuests = (
  { excursion, party, selectedGuests }: Order,
  priceOf: (guest: PartyMember) => number,
): ExcursionGuestLine[] =>
  party.flatMap((guest) => {
    const selected = selectedGuests.find(({ userId }) => Number(userId) === Number(guest.userID));
    if (!selected) return [];
    return {
      name: formatFullName(guest),
      price: priceOf(guest),
      guestId: guest.userID,
      blockId: excursion.departure.idBlockMgmt,
      itemId: excursion.idTour,
      priceCode: ageCategory(guest.ageCode),
      statusCode: "C",
      weight: selected.weight,
    };
  });
