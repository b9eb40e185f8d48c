import { SHIP } from "./brand";
import { ageOf, type Booking, birthDate, type Person } from "./people";
import { restaurant } from "./restaurants";
import { sailingDays, VOYAGES } from "./voyages";
import type { World } from "./World";

const ADULT_AGE = 18;

export const isAdult = (world: World, person: Person) => ageOf(world, person) >= ADULT_AGE;

export const emailOf = ({ firstName, lastName }: Person) => `${firstName}.${lastName}@example.com`.toLowerCase();

export const MUSTER_STATION = "C";

/** The guests of a booking, as ship and brand list them. */
export const partyOf = (world: World, { bookingNumber, sailing, party }: Booking) => {
  const { first, last } = sailingDays(world, sailing);
  return party.map((person, index) => ({
    userID: person.id,
    firstName: person.firstName,
    lastName: person.lastName,
    title: person.title,
    gender: person.gender,
    email: emailOf(person),
    age: ageOf(world, person),
    ageCode: isAdult(world, person) ? "A" : "C",
    birthDate: birthDate(world, person),
    bookingNumber,
    cabin: person.cabin,
    cabinIsSuite: true,
    estimatedEmbarkationDate: first,
    estimatedDisembarkationDate: last,
    loyaltyLevel: person.loyaltyLevel,
    tollardId: person.memberNumber,
    morrickId: `M${person.id}`,
    sequenceNumber: String(index + 1),
    musterStation: MUSTER_STATION,
    routedAccount: person.routedAccount,
    onBoardCC: `QP${person.cabin}${person.firstName.charAt(0)}`,
    shorexDiscountPercentage: person.shorexDiscountPercentage ?? 0,
    weight: person.weight,
  }));
};

/** Before the voyage each adult has credits for dinners and excursions. */
export const partyWithCredits = (world: World, booking: Booking) =>
  partyOf(world, booking).map((member) =>
    member.ageCode === "A"
      ? {
          ...member,
          diningCount: 2,
          shorexCount: 1,
          totalShxDollarAmountLeft: 100,
          ssvPromoCodes: [
            {
              promoCode: "DINE2",
              ssvItemType: "DINING",
              amountLeft: 2,
              dollarAmountLeft: 0,
              restaurantIds: [restaurant("BRENVALE").secondaryFlowId],
            },
            { promoCode: "SHORE100", ssvItemType: "SHOREX", amountLeft: 1, dollarAmountLeft: 100, restaurantIds: [] },
          ],
        }
      : { ...member, diningCount: 0, shorexCount: 0, totalShxDollarAmountLeft: 0, ssvPromoCodes: [] },
  );

/** The same guests, as a search by booking number finds them. */
export const missingBookingEntries = (world: World, booking: Booking) =>
  partyOf(world, booking).map((member) => ({
    ...member,
    id: member.userID,
    shipCode: SHIP.code,
    voyageId: VOYAGES[booking.sailing].voyageId,
    countryCode: "US",
    postalCode: "98101",
  }));
