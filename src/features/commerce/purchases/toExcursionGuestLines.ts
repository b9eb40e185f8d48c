import { ageCategory, formatFullName } from "#core/text";
import type { PartyMember } from "#state/types/account";
import type { Excursion } from "#state/types/excursions";
import type { ExcursionGuestLine } from "#state/types/purchases";

interface ExcursionOrder {
  excursion: Excursion;
  party: readonly PartyMember[];
  selectedGuests: readonly { userId: number; weight: string | null }[];
}

/** Returns an entry for each guest who is booked on the excursion, with the guest's price. */
export const toExcursionGuestLines = (
  { excursion, party, selectedGuests }: ExcursionOrder,
  getGuestPrice: (guest: PartyMember) => number,
): ExcursionGuestLine[] =>
  party.flatMap((guest) => {
    const selected = selectedGuests.find(({ userId }) => Number(userId) === Number(guest.userID));
    if (!selected) return [];
    return {
      name: formatFullName(guest),
      price: getGuestPrice(guest),
      guestId: guest.userID,
      blockId: excursion.departure.idBlockMgmt,
      itemId: excursion.idTour,
      priceCode: ageCategory(guest.ageCode),
      statusCode: "C",
      weight: selected.weight,
    };
  });
