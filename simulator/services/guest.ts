/*
 * Answers questions about guests: their party, bookings, itinerary, schedule, statement, credits
 * and offers. Signed-in routes that name a guest or a booking mostly begin with bookingFor or
 * ownBooking, and the booking found there supplies the party or sailing for the rest of the
 * answer. Survey and final statement also compare the sailing's last day with the ship's day. The
 * crew appreciation route is the one that writes, through chargeAnew.
 */
import { badRequest, notFound, Refusal } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { SHIP } from "../world/brand";
import { creditsOf } from "../world/credits";
import { fromCompactDay } from "../world/days";
import { offersOf } from "../world/offers";
import { guestsOnBoard, MUSTER_STATION, missingBookingEntries, partyOf, partyWithCredits } from "../world/parties";
import { cardCode, PEOPLE } from "../world/people";
import { scheduleDays } from "../world/schedule";
import { chargeAnew, statementOf } from "../world/statement";
import { itinerary, sailingDays } from "../world/voyages";
import { shipDay } from "../world/World";
import { bookingFor, needBooking, ownBooking } from "./access";

/** Asks how the voyage was, until the eleventh day after it. */
function survey({ world, params, account }: SignedInCall) {
  const booking = account.bookings.find(({ bookingNumber }) => bookingNumber === params.bookingNumber);
  // The last day itself still counts as part of the voyage: if it ends on the 14th, the survey can
  // be had from the 15th. A booking that is not in the account gets the same refusal.
  if (!booking || sailingDays(world, booking.sailing).last >= shipDay(world)) throw notFound("Survey");
  return { url: `https://survey.example.com/voyage?booking=${booking.bookingNumber}` };
}

function offer({ world, params }: SignedInCall) {
  const found = offersOf(world).find(({ offerId }) => offerId === params.offerId);
  if (!found) throw notFound("Offer");
  return found;
}

function appreciateCrew({ world, account, body }: SignedInCall) {
  const { amount, optingIn } = body;
  // An amount of 0 passes, while a negative one or one sent as text is refused.
  if (typeof amount !== "number" || amount < 0 || typeof optingIn !== "boolean")
    throw badRequest("amount or optingIn is missing");
  // Rounds to whole cents, so 12.346 is charged as 12.35.
  chargeAnew(world, account.person, "Crew Appreciation", Math.round(amount * 100) / 100);
}

export const guest: Service = {
  open: {
    "GET /guest/v1.0.0/companyCode/QMR/booking/:booking/birthdate/:birthDate": ({ world, params }) => {
      // This number stands for a booking whose guests nobody has entered yet.
      if (params.booking === "QPX000") return [];
      // The path carries the date in compact form; it is converted first because the entries are
      // compared by exact equality.
      const born = fromCompactDay(params.birthDate ?? "");
      // A wrong birth date gives an empty list, not a refusal.
      return missingBookingEntries(world, needBooking(params.booking)).filter(({ birthDate }) => birthDate === born);
    },
    "GET /guest/v1.0.0/user/id/:code": ({ params }) => {
      // The code is worked out for each person and compared, so the search runs from the person to
      // the card. The answer holds the id alone.
      const holder = PEOPLE.find((person) => cardCode(person) === params.code);
      if (!holder) throw notFound("Key card");
      return { id: holder.id };
    },
  },
  signedIn: {
    "GET /guest/v1.0.0/user/:fidelioId/party": (call) => partyOf(call.world, bookingFor(call, call.params.fidelioId)),
    "GET /guest/v1.0.0/companyCode/QMR/bookingNumber/:bookingNumber": (call) =>
      partyWithCredits(call.world, ownBooking(call, call.params.bookingNumber)),
    "GET /guest/v1.0.0/:bookingNumber/:voyageId/bookingVoyage": (call) => {
      // Numbers the guests by their place in the party, starting at 1 and sent as text, so a
      // different party order would change the numbers.
      const { bookingNumber, party } = ownBooking(call, call.params.bookingNumber);
      return party.map(({ id, firstName, lastName }, index) => ({
        bookingNumber,
        shipCode: SHIP.code,
        userID: id,
        sequenceNumber: String(index + 1),
        firstName,
        lastName,
        musterId: MUSTER_STATION,
      }));
    },
    "GET /guest/v1.0.0/user/:fidelioId/itinerary": (call) =>
      itinerary(call.world, bookingFor(call, call.params.fidelioId).sailing),
    "GET /guest/v1.0.0/user/:principal/schedule": (call) => {
      const { principal } = call.params;
      const { party } = bookingFor(call, principal);
      const cabin = party.find(({ id }) => id === principal)?.cabin;
      // The principal is in this list too, since their own cabin is the one compared.
      const inCabin = party.filter((person) => person.cabin === cabin).map(({ id }) => id);
      // Only the exact text "true" widens the schedule to the cabin; otherwise it stays with the
      // principal.
      return scheduleDays(call.world, call.query.includeCabin === "true" ? inCabin : principal);
    },
    "POST /guest/v1.0.0/user/:principal/invoice": (call) =>
      statementOf(call.world, bookingFor(call, call.params.principal)),
    "GET /guest/v1.0.0/fms/finalStatement/:bookingId/:tollardId": (call) => {
      const booking = ownBooking(call, call.params.bookingId);
      // Same limit as for the survey: no final statement until the day after the last day.
      if (sailingDays(call.world, booking.sailing).last >= shipDay(call.world)) throw notFound("Final statement");
      return statementOf(call.world, booking);
    },
    "GET /guest/v1.0.0/fcc/companyCode/QMR/tollardId/:id": ({ world, account, params }) => {
      // An account without a person has no member number and so is refused as well.
      if (account.person?.memberNumber !== params.id) throw notFound("Member");
      return creditsOf(world);
    },
    "GET /guest/v1.0.0/survey/tollardId/:tollardId/voyageId/:voyageId/bookingNumber/:bookingNumber": survey,
    "GET /guest/v1.0.0/offer/:offerId": offer,
    "POST /guest/v1.0.0/addCrewAppreciation": appreciateCrew,
    "GET /guest/v1.0.0/cabin/:cabinId/user/:lastName": ({ world, params }) => {
      // The cabin must match exactly, but capitals in the name do not matter. Several guests can
      // share cabin and name, so the answer is a list.
      const found = guestsOnBoard(world).filter(
        ({ cabin, lastName }) => cabin === params.cabinId && lastName.toLowerCase() === params.lastName?.toLowerCase(),
      );
      // Built by hand because this refusal carries a code of its own.
      if (!found.length) throw new Refusal(404, "GUEST-6000", "Nobody of that name in the cabin");
      return found.map(({ id, firstName, lastName, cabin }) => ({ userID: id, firstName, lastName, cabin }));
    },
  },
  neverExpected: [
    "GET /guest/v1.0.0/crewAppreciationSelection/:principal",
    "GET /guest/v1.0.0/bvz/status/:fidelioId",
    "POST /guest/v1.0.0/bvz/purchase/:fidelioId",
  ],
};
