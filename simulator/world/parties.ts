/*
 * Answers who is travelling on which booking and turns the stored guests into the shape that the
 * guest service returns. Callers choose a Booking, either with getCurrentBooking or by themselves,
 * and pass it to one of the formatters. getPartyMembers builds the basic record, and the other two
 * formatters spread that record and add their own fields, so a field added there appears in all
 * three results. Ages, dates and the current voyage depend on the World that is passed in. The
 * stored guests are read but not changed.
 */
import { notFound } from "../http/HttpError";
import { SHIP } from "./brand";
import { BOOKINGS, type Booking, getAge, getBirthDate, getKeyCardCode, isAdult } from "./people";
import { getRestaurant } from "./restaurants";
import { findSailingOn, getSailingDates, VOYAGES } from "./voyages";
import { getShipDay, type World } from "./World";

export const MUSTER_STATION = "C";

/**
 * Works from the ship's day, so the result changes as the world's time moves on. If the sailing is
 * "next", it holds the guests of both QPC402 and QPX777. If no booking has the sailing, it is an
 * empty array.
 */
export function getGuestsOnBoard(world: World) {
  const sailing = findSailingOn(world, getShipDay(world));
  return BOOKINGS.filter((booking) => booking.sailing === sailing).flatMap(({ party }) => party);
}

/** Returns the guest's booking for the current voyage or, if there is none, the guest's first booking. */
export function getCurrentBooking(world: World, id: string | undefined): Booking {
  // One guest can have several bookings: 70018501 is in QPC402 and QPC311. An undefined id matches
  // nobody and so ends in the "Guest" error below.
  const bookings = BOOKINGS.filter(({ party }) => party.some((person) => person.id === id));
  const sailing = findSailingOn(world, getShipDay(world));
  // The fallback depends on the order of BOOKINGS. For 70018501 during the "current" sailing
  // neither booking matches, so the result is QPC402, which is listed before QPC311.
  const booking = bookings.find((candidate) => candidate.sailing === sailing) ?? bookings[0];
  if (!booking) throw notFound("Guest");
  return booking;
}

/** Returns a booking's guests in the guest service's format. */
export const getPartyMembers = (world: World, { bookingNumber, sailing, party }: Booking) => {
  const { first, last } = getSailingDates(world, sailing);
  // The position in the party becomes the sequence number, counted from 1, so reordering a party
  // renumbers its guests.
  return party.map((person, index) => ({
    userID: person.id,
    firstName: person.firstName,
    lastName: person.lastName,
    title: person.title,
    gender: person.gender,
    email: `${person.firstName}.${person.lastName}@example.com`.toLowerCase(),
    age: getAge(world, person),
    ageCode: isAdult(world, person) ? "A" : "C",
    birthDate: getBirthDate(world, person),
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
    onBoardCC: getKeyCardCode(person),
    shorexDiscountPercentage: person.shorexDiscountPercentage ?? 0,
    weight: person.weight,
  }));
};

/** Returns a booking's guests. Before the voyage, each adult has credits for dinners and excursions. */
export const getPartyWithCredits = (world: World, booking: Booking) =>
  getPartyMembers(world, booking).map((member) =>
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
              restaurantIds: [getRestaurant("BRENVALE").secondaryFlowId],
            },
            { promoCode: "SHORE100", ssvItemType: "SHOREX", amountLeft: 1, dollarAmountLeft: 100, restaurantIds: [] },
          ],
        }
      : { ...member, diningCount: 0, shorexCount: 0, totalShxDollarAmountLeft: 0, ssvPromoCodes: [] },
  );

/** Returns a booking's guests in the format that the search by booking number returns. */
export const toBookingSearchResults = (world: World, booking: Booking) =>
  getPartyMembers(world, booking).map((member) => ({
    ...member,
    id: member.userID,
    shipCode: SHIP.code,
    voyageId: VOYAGES[booking.sailing].voyageId,
    countryCode: "US",
    postalCode: "98101",
  }));
