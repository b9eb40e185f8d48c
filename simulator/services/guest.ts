import { notFound, Refusal } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { isCrew } from "../world/accounts";
import { fromCompactDay } from "../world/days";
import { MUSTER_STATION, missingBookingEntries, partyOf, partyWithCredits } from "../world/parties";
import { BOOKINGS, type Booking, cardCode, findBooking } from "../world/people";
import { itinerary, SHIP, sailingOn } from "../world/voyages";
import { shipDay, type World } from "../world/World";

const needBooking = (bookingNumber: string | undefined) => {
  const booking = findBooking(bookingNumber ?? "");
  if (!booking) throw notFound("Booking");
  return booking;
};

/** The guest's booking that sails now, else the next one. */
function bookingOfGuest(world: World, id: string | undefined): Booking {
  const bookings = BOOKINGS.filter(({ party }) => party.some((person) => person.id === id));
  const sailing = sailingOn(world, shipDay(world));
  const booking = bookings.find((candidate) => candidate.sailing === sailing) ?? bookings[0];
  if (!booking) throw notFound("Guest");
  return booking;
}

/** A guest may ask for those of the same booking, crew for everybody. */
export function reachableBooking({ world, account }: SignedInCall, id: string | undefined): Booking {
  const booking = bookingOfGuest(world, id);
  if (!isCrew(account) && !booking.party.some((person) => person === account.person)) {
    throw new Refusal(403, "ZOVID-4003", "The guest belongs to another party");
  }
  return booking;
}

export const guest: Service = {
  open: {
    "GET /guest/v1.0.0/companyCode/QMR/booking/:booking/birthdate/:birthDate": ({ world, params }) => {
      const booking = needBooking(params.booking);
      const born = fromCompactDay(params.birthDate ?? "");
      return missingBookingEntries(world, booking).filter((entry) => entry.birthDate === born);
    },
    "GET /guest/v1.0.0/user/id/:code": ({ params }) => {
      const person = BOOKINGS.flatMap(({ party }) => party).find((holder) => cardCode(holder) === params.code);
      if (!person) throw notFound("Key card");
      return { id: person.id };
    },
  },
  signedIn: {
    "GET /guest/v1.0.0/user/:fidelioId/party": (call) =>
      partyOf(call.world, reachableBooking(call, call.params.fidelioId)),
    "GET /guest/v1.0.0/companyCode/QMR/bookingNumber/:bookingNumber": ({ world, params }) =>
      partyWithCredits(world, needBooking(params.bookingNumber)),
    "GET /guest/v1.0.0/:bookingNumber/:voyageId/bookingVoyage": ({ params }) => {
      const booking = needBooking(params.bookingNumber);
      return booking.party.map(({ id, firstName, lastName }, index) => ({
        bookingNumber: booking.bookingNumber,
        shipCode: SHIP.code,
        userID: id,
        sequenceNumber: String(index + 1),
        firstName,
        lastName,
        musterId: MUSTER_STATION,
      }));
    },
    "GET /guest/v1.0.0/user/:fidelioId/itinerary": (call) =>
      itinerary(call.world, reachableBooking(call, call.params.fidelioId).sailing),
    "GET /guest/v1.0.0/user/:principal/schedule": () => [{ schedule: [] }],
  },
};
